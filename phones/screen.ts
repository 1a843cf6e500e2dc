import { setTimeout as pause } from 'node:timers/promises';
import type { Engine, System } from './engine';
import { DocumentViews } from './documentViews';
import type { Disk } from './files';
import { Windows, type Window } from './windows';

type Props = Record<string, unknown>;

/** What React Native asks the system to draw. */
export interface Drawn {
  name: string;
  props: Props;
  /** What React knows it by. */
  instance: { stateNode?: { canonical?: { currentProps: Props } } };
  children: Drawn[];
}

/** One that is drawn, below those that hold it. */
export interface Seen extends Drawn {
  parent?: Seen;
}

type Dispatch = (target: object, event: string, details: object) => void;

const timeout = 30_000;

/** A screen of plain objects, with a finger. */
export class Screen {
  private readonly roots = new Map<number, Drawn[]>();
  private drawings = 0;
  private dispatch: Dispatch = () => undefined;
  private priority = 32;
  /** The launch picture lies above everything. */
  private isCovered = false;
  readonly windows = new Windows(() => this.drawings++);
  /** What shows PDF files. */
  readonly documents: DocumentViews;
  /** How far down the app has sent its scroll views, by what React knows them by. */
  readonly scrolled = new Map<object, number>();
  /** Those of dialogs, by what React knows them by. */
  private readonly dialogs = new Map<object, { window: Window; isPresented: boolean }>();

  constructor(
    engine: Engine,
    private readonly system: System,
    disk: Disk,
  ) {
    this.documents = new DocumentViews(system, disk, (target, message) =>
      this.dispatch(target, 'topChange', { message }),
    );
    const manager: Record<string, unknown> = {
      createNode: (
        _tag: number,
        name: string,
        _root: number,
        props: Props | null,
        instance: object,
      ) => ({
        ...{ name, instance },
        props: props ?? {},
        children: [],
      }),
      cloneNode: (node: Drawn) => ({ ...node, children: [...node.children] }),
      cloneNodeWithNewChildren: (node: Drawn) => ({ ...node, children: [] }),
      cloneNodeWithNewProps: (node: Drawn, props: Props) => ({
        ...node,
        props: { ...node.props, ...props },
        children: [...node.children],
      }),
      cloneNodeWithNewChildrenAndProps: (node: Drawn, props: Props) => ({
        ...node,
        props: { ...node.props, ...props },
        children: [],
      }),
      createChildSet: () => [],
      appendChildToSet: (set: Drawn[], child: Drawn) => void set.push(child),
      appendChild: (parent: Drawn, child: Drawn) => {
        parent.children.push(child);
        return parent;
      },
      completeRoot: (root: number, set: Drawn[]) => {
        this.roots.set(root, set);
        this.drawings++;
        if (system === 'ios') this.followDialogs();
        this.documents.follow(this.all());
      },
      dispatchCommand: ({ instance }: Drawn, command: string, [value, y]: unknown[]) => {
        if (command === 'scrollTo') this.scrolled.set(instance, Number(y));
        if (command === 'setNativePage') this.documents.setPage(instance, Number(value));
      },
      registerEventHandler: (dispatch: Dispatch) => (this.dispatch = dispatch),
      measure: (_node: Drawn, tell: (...sizes: number[]) => void) => tell(0, 0, 100, 20, 0, 0),
      getBoundingClientRect: () => [0, 0, 100, 20],
      unstable_DefaultEventPriority: 32,
      unstable_DiscreteEventPriority: 2,
      unstable_ContinuousEventPriority: 8,
      unstable_IdleEventPriority: 268435456,
      unstable_getCurrentEventPriority: () => this.priority,
    };
    engine.globals.nativeFabricUIManager = new Proxy(manager, {
      get: (known, key: string) => known[key] ?? (() => undefined),
    });
  }

  cover(isCovered: boolean): void {
    this.isCovered = isCovered;
    this.drawings++;
  }

  all(): Seen[] {
    const found: Seen[] = [];
    const add = (node: Drawn, parent?: Seen) => {
      const seen = { ...node, parent };
      found.push(seen);
      for (const child of node.children) add(child, seen);
    };
    for (const root of this.roots.values()) for (const node of root) add(node);
    return found;
  }

  private windowOf(node?: Seen): Window {
    for (let holder = node; holder; holder = holder.parent) {
      const dialog = this.dialogs.get(holder.instance);
      if (dialog) return dialog.window;
    }
    return this.windows.root;
  }

  /** As RCTModalHostViewComponentView: it asks once for each change, and believes that it happens. */
  private followDialogs(): void {
    const drawn = new Map(
      this.all()
        .filter(({ name }) => name === 'RCTModalHostView')
        .map((node) => [node.instance as object, node]),
    );
    for (const instance of drawn.keys())
      if (!this.dialogs.has(instance))
        this.dialogs.set(instance, { window: {}, isPresented: false });
    for (const [instance, dialog] of this.dialogs) {
      const node = drawn.get(instance);
      const isWanted = Boolean(node?.props.visible);
      const tell = (event: string) => this.dispatch(instance, event, {});
      if (isWanted !== dialog.isPresented) {
        dialog.isPresented = isWanted;
        if (isWanted)
          void this.windows
            .present(this.windowOf(node?.parent), dialog.window)
            .then((isShown) => isShown && tell('topShow'));
        else void this.windows.dismiss(dialog.window).then(() => tell('topDismiss'));
      }
      if (!node) this.dialogs.delete(instance);
    }
  }

  /** An iPhone's window may lie above another, or not be there although it is drawn. */
  private isWithin(node: Seen, action: 'see' | 'touch'): boolean {
    if (this.isCovered) return false;
    if (this.system === 'ios') {
      const window = this.windowOf(node);
      return action === 'see' ? this.windows.shows(window) : this.windows.top === window;
    }
    const dialog = this.all().findLast(({ name }) => name === 'RCTModalHostView');
    const isIn = (holder?: Seen): boolean =>
      holder !== undefined && (holder.instance === dialog?.instance || isIn(holder.parent));
    return action === 'see' || !dialog || isIn(node);
  }

  /** React does at once what follows from it, its effects too. */
  touch(target: object, event: string, details: object): void {
    this.priority = 2;
    this.dispatch(target, event, details);
    this.priority = 32;
  }

  texts(): string[] {
    return this.all().flatMap(({ props }) => (typeof props.text === 'string' ? props.text : []));
  }

  /** Waits for the last that is called so: what opens later lies above. */
  private async find(called: string, fits: (node: Seen) => Seen | undefined): Promise<Seen> {
    const end = Date.now() + timeout;
    for (let looked; Date.now() < end; await pause(20)) {
      if (looked === this.drawings) continue;
      looked = this.drawings;
      const found = this.all()
        .filter(({ props }) =>
          [props.text, props.accessibilityLabel, props.testID, props.placeholder].includes(called),
        )
        .map(fits)
        .findLast(Boolean);
      if (found) return found;
    }
    throw new Error(`There is no "${called}", only:\n${this.texts().join('\n')}`);
  }

  async sees(called: string): Promise<void> {
    await this.find(called, (node) => (this.isWithin(node, 'see') ? node : undefined));
  }

  async press(called: string): Promise<void> {
    const { instance } = await this.find(called, (node) => {
      if (!this.isWithin(node, 'touch')) return undefined;
      for (let holder: Seen | undefined = node; holder; holder = holder.parent) {
        const props = holder.instance.stateNode?.canonical?.currentProps;
        if (!props?.onClick) continue;
        const { disabled } = (props.accessibilityState ?? {}) as { disabled?: boolean };
        return disabled ? undefined : holder;
      }
      return undefined;
    });
    this.touch(instance, 'topClick', {});
  }

  /**
   * What a swipe back takes. As RNSScreenStack: the innermost whose screen allows it and covers another.
   * From iOS 26 on, it may begin anywhere unless the screen refuses that.
   */
  private swiped(from: 'edge' | 'middle' = 'edge'): Seen | undefined {
    const stacks = this.all().filter(({ name }) => name === 'RNSScreenStack');
    const isInFront = (node: Seen): boolean =>
      !node.parent ||
      ((node.parent.name !== 'RNSScreenStack' ||
        node.parent.children.at(-1)?.instance === node.instance) &&
        isInFront(node.parent));
    return stacks
      .filter((stack) => stack.children.length > 1 && isInFront(stack))
      .map((stack) => stack.children.at(-1)!)
      .findLast(
        ({ props }) =>
          props.gestureEnabled !== false &&
          (from === 'edge' || props.fullScreenSwipeEnabled !== 'false'),
      );
  }

  /** Whether a swipe back is asked about. */
  get isHeld(): boolean {
    return Boolean(this.swiped()?.props.preventNativeDismiss);
  }

  /** In the direction that leads back, from the edge or from the middle of the screen. */
  swipeBack(from?: 'edge' | 'middle'): void {
    const top = this.swiped(from);
    if (!top) return;
    const event = top.props.preventNativeDismiss ? 'topNativeDismissCancelled' : 'topDismissed';
    this.touch(top.instance, event, { dismissCount: 1 });
  }

  async type(placeholder: string, text: string): Promise<void> {
    const { instance } = await this.find(placeholder, (node) =>
      node.props.placeholder === placeholder && this.isWithin(node, 'touch') ? node : undefined,
    );
    this.touch(instance, 'topChange', { text, eventCount: 1 });
  }
}
