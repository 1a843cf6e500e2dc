import { setTimeout as pause } from 'node:timers/promises';
import type { Engine } from './engine';

type Props = Record<string, unknown>;

/** What React Native asks the system to draw. */
interface Drawn {
  name: string;
  props: Props;
  /** What React knows it by. */
  instance: { stateNode?: { canonical?: { currentProps: Props } } };
  children: Drawn[];
}

/** One that is drawn, below those that hold it. */
interface Seen extends Drawn {
  parent?: Seen;
}

type Dispatch = (target: object, event: string, details: object) => void;

const patience = 30_000;

/** A screen of plain objects, with a finger. */
export class Screen {
  private readonly roots = new Map<number, Drawn[]>();
  private drawings = 0;
  private dispatch: Dispatch = () => undefined;

  constructor(engine: Engine) {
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
      },
      registerEventHandler: (dispatch: Dispatch) => (this.dispatch = dispatch),
      measure: (_node: Drawn, tell: (...sizes: number[]) => void) => tell(0, 0, 100, 20, 0, 0),
      getBoundingClientRect: () => [0, 0, 100, 20],
      unstable_DefaultEventPriority: 32,
      unstable_DiscreteEventPriority: 2,
      unstable_ContinuousEventPriority: 8,
      unstable_IdleEventPriority: 268435456,
      unstable_getCurrentEventPriority: () => 32,
    };
    engine.globals.nativeFabricUIManager = new Proxy(manager, {
      get: (known, key: string) => known[key] ?? (() => undefined),
    });
  }

  private all(): Seen[] {
    const found: Seen[] = [];
    const add = (node: Drawn, parent?: Seen) => {
      const seen = { ...node, parent };
      found.push(seen);
      for (const child of node.children) add(child, seen);
    };
    for (const root of this.roots.values()) for (const node of root) add(node);
    return found;
  }

  texts(): string[] {
    return this.all().flatMap(({ props }) => (typeof props.text === 'string' ? props.text : []));
  }

  /** Waits for the last that is called so: what opens later lies above. */
  private async find(called: string, fits: (node: Seen) => Seen | undefined): Promise<Seen> {
    const end = Date.now() + patience;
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
    await this.find(called, (node) => node);
  }

  async press(called: string): Promise<void> {
    const { instance } = await this.find(called, (node) => {
      for (let holder: Seen | undefined = node; holder; holder = holder.parent) {
        const props = holder.instance.stateNode?.canonical?.currentProps;
        if (!props?.onClick) continue;
        const { disabled } = (props.accessibilityState ?? {}) as { disabled?: boolean };
        return disabled ? undefined : holder;
      }
      return undefined;
    });
    this.dispatch(instance, 'topClick', {});
  }

  async type(placeholder: string, text: string): Promise<void> {
    const { instance } = await this.find(placeholder, (node) =>
      node.props.placeholder === placeholder ? node : undefined,
    );
    this.dispatch(instance, 'topChange', { text, eventCount: 1 });
  }
}
