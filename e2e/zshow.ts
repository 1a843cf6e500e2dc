// @ts-nocheck
import { chromium } from 'playwright-core';
import fs from 'node:fs';
void (async () => {
  const b = await chromium.launch({ executablePath: '/usr/bin/chromium' });
  const p = await b.newPage({ viewport: { width: 1640, height: 1720 } });
  await p.setContent(
    process.argv
      .slice(3)
      .map(
        (f) =>
          `<img style="margin:5px" width=390 src="data:image/png;base64,${fs.readFileSync(f).toString('base64')}">`,
      )
      .join(''),
  );
  await p.screenshot({ path: process.argv[2] });
  await b.close();
})();
