import { readFileSync } from 'node:fs';

// Ends this process when the one that started it has gone, however that was ended.

/** On Linux a shell stands between npm and its command: it passes no signal on and outlives npm. */
function aboveShell(pid) {
  try {
    const status = readFileSync(`/proc/${pid}/status`, 'utf8');
    return /^Name:\tsh\n[^]*\nPPid:\t(\d+)/.exec(status)?.[1];
  } catch {
    return undefined;
  }
}

const parent = process.ppid;
const above = aboveShell(parent);
const isAlone = () => process.ppid !== parent || (aboveShell(parent) ?? above) !== above;
setInterval(() => isAlone() && process.exit(130), 500).unref();
