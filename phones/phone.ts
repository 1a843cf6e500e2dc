/**
 * Runs the phones' own bundles without a phone: in an engine without browser globals, with native
 * modules that are made up. `bundles.ios` and `bundles.android` of scripts/bundles.mjs export them.
 *
 *     const server = await startDevServer();
 *     const device = new Device('android', editionFor(server.url));
 *     let phone = startPhone(device);
 *     await phone.screen.press('LOG IN');
 *     phone.engine.modules        // how many modules have been evaluated so far
 *     phone.engine.workTime()     // start the servers in another process, their work counts too
 *
 *     phone.leave();              // to the background: Android's timers rest there
 *     phone.stayAway();           // some seconds later Android gives it no foreground service
 *     phone.suspend();            // what an iPhone does some seconds later
 *     phone.comeBack();           // or phone.comeBack({ link: 'ravoke://?token=1' })
 *     phone.end();                // without notice; what was stored is still on the device
 *     phone = startPhone(device); // or startPhone(device, { push })
 *     device.storage.disk.room = 0;
 *     device.storage.keys.lost = ['key_v1'];
 */
import type { Arrival, Device, Push } from './device';
import { bundleOf, Engine } from './engine';
import { installExpoModules } from './expoModules';
import { installNativeModules } from './nativeModules';
import { Screen } from './screen';
import { playerClass, type VideoPlayer } from './videoPlayer';
import { Sheets } from './windows';

/** The app while it runs. */
export class Phone {
  engine!: Engine;
  screen!: Screen;
  /** The players that the app has now. */
  players!: VideoPlayer[];
  /** The pickers of photos and files. */
  sheets!: Sheets;
  private isAway = false;
  private rootTag = 1;
  /** The last that was tapped, which expo-linking keeps while the app runs. */
  private link: string | null;
  private tellTap!: (push: Push) => void;

  constructor(
    private readonly device: Device,
    openedBy: Arrival,
  ) {
    this.link = openedBy.link ?? null;
    this.run(openedBy.push);
  }

  private run(push?: Push): void {
    const { device } = this;
    const { system, folder } = device;
    this.engine = new Engine();
    this.players = [];
    installNativeModules(this.engine, device);
    this.screen = new Screen(this.engine, system, device.storage.disk);
    this.sheets = new Sheets(device, this.screen.windows);
    this.tellTap = installExpoModules(this.engine, device, {
      push,
      sheets: this.sheets,
      VideoPlayer: playerClass(device, this.players),
      linking: {
        getLinkingURL: () => this.link,
        clearInitialURL: () => void (this.link = null),
      },
      launchPicture: {
        preventAutoHideAsync: async () => this.screen.cover(true),
        hide: () => this.screen.cover(false),
      },
      reload: () => void setImmediate(() => this.reload()),
    });
    this.engine.run(bundleOf(folder, system));
    this.mountRoot();
  }

  /** An iPhone's scene that connects again gets a new root view, while the old one is still there. */
  mountRoot(): void {
    this.rootTag += 10;
    const { rootTag } = this;
    this.engine.call('AppRegistry', 'runApplication', 'main', { rootTag, initialProps: {} });
  }

  /** The root view before the latest goes. */
  unmountOldRoot(): void {
    (this.engine.globals.RN$stopSurface as (rootTag: number) => void)(this.rootTag - 10);
  }

  private tellState(state: string): void {
    this.engine.emit('appStateDidChange', { app_state: state });
  }

  /** To the background. */
  leave(): void {
    this.isAway = true;
    if (this.device.system === 'ios') {
      this.tellState('inactive');
      this.tellState('background');
    } else {
      this.engine.timers.rest();
      this.tellState('background');
      this.engine.emit('appStateFocusChange', false);
    }
  }

  /** The seconds are over in which Android still treats the app as if it were in front. */
  stayAway(): void {
    this.device.isLongAway = true;
  }

  /** Nothing of an iPhone's app runs until it is back; its background sessions go on. */
  suspend(): void {
    this.engine.timers.rest();
  }

  /** Also for a link or a push that is tapped while the app is in front. */
  comeBack({ link, push }: Arrival = {}): void {
    const isAndroid = this.device.system === 'android';
    // Android takes the app aside to hand it anything.
    if (isAndroid && !this.isAway) this.leave();
    if (link) this.engine.emit('url', { url: (this.link = link) });
    if (push) this.tellTap(push);
    if (!this.isAway) return;
    this.isAway = false;
    this.device.isLongAway = false;
    this.tellState('active');
    if (isAndroid) this.engine.emit('appStateFocusChange', true);
    this.engine.timers.wake();
  }

  /** The app starts itself anew. A link that waits to be followed is still there, but no tap. */
  reload(): void {
    this.end();
    this.run();
  }

  /** Without notice. */
  end(): void {
    this.engine.end();
    for (const player of [...this.players]) player.release();
    this.device.isLongAway = false;
    this.device.cutOff();
  }
}

/** Starts the app. An Android activity that is made anew has forgotten what first began it. */
export const startPhone = (device: Device, by: Arrival = {}): Phone => new Phone(device, by);
