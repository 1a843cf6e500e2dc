import { setTimeout as pause } from 'node:timers/promises';
import type { Node, Yoga } from 'yoga-layout/load';
import type { Phone } from './phone';
import type { Drawn, Seen } from './screen';

/** A small iPhone. */
export const window = { width: 375, height: 667 };

const capital = (word: string) => word[0]!.toUpperCase() + word.slice(1);
const sizes = /^(flex(Grow|Shrink|Basis)?|((min|max)W|w)idth|((min|max)H|h)eight|aspectRatio)$/;
const choices: Record<string, [setter: string, prefix: string]> = {
  alignItems: ['setAlignItems', 'ALIGN'],
  alignSelf: ['setAlignSelf', 'ALIGN'],
  display: ['setDisplay', 'DISPLAY'],
  flexDirection: ['setFlexDirection', 'FLEX_DIRECTION'],
  justifyContent: ['setJustifyContent', 'JUSTIFY'],
  overflow: ['setOverflow', 'OVERFLOW'],
  position: ['setPositionType', 'POSITION_TYPE'],
};

function setStyle(yoga: Yoga, node: Node, key: string, value: unknown): void {
  const call = (setter: string, ...values: unknown[]) =>
    Reflect.apply(Reflect.get(node, setter), node, values);
  const named = (name: string) => Reflect.get(yoga, name.toUpperCase().replace('-', '_'));
  const [, space, edge] = /^(margin|padding)(.*)$/.exec(key) ?? [];
  if (space) call(`set${capital(space)}`, named(`EDGE_${edge || 'all'}`), value);
  else if (/^(top|bottom|left|right|start|end)$/.test(key))
    call('setPosition', named(`EDGE_${key}`), value);
  else if (key === 'gap') call('setGap', yoga.GUTTER_ALL, value);
  else if (sizes.test(key)) call(`set${capital(key)}`, value);
  else if (choices[key]) call(choices[key][0], named(`${choices[key][1]}_${value}`));
}

const textOf = ({ props, children }: Drawn): string =>
  typeof props.text === 'string' ? props.text : children.map(textOf).join('');

/** Letters are half as wide as high. As on phones, a text is no higher than it is allowed to be. */
function setText(yoga: Yoga, node: Node, text: Drawn): void {
  const size = Number(text.props.fontSize ?? 14);
  const length = (textOf(text).length * size) / 2;
  node.setMeasureFunc((width, _widthMode, greatest, mode) => {
    const height = Math.ceil(length / width || 1) * Number(text.props.lineHeight ?? size * 1.2);
    return {
      width: Math.min(length, width || length),
      height: mode === yoga.MEASURE_MODE_UNDEFINED ? height : Math.min(height, greatest),
    };
  });
}

/** Lays out what a phone draws with the phones' own engine, set as React Native sets it. */
export async function withLayout({ engine, screen }: Phone) {
  const yoga = await (await import('yoga-layout/load')).loadYoga();
  const config = yoga.Config.create();
  config.setErrata(yoga.ERRATA_ALL);
  const nodes = new Map<object, Node>();
  const told = new Map<object, number>();
  let root: Node | undefined;

  function build(drawn: Drawn): Node {
    const node = yoga.Node.create(config);
    nodes.set(drawn.instance, node);
    const style = { ...drawn.props, ...(drawn.name === 'RCTModalHostView' && window) };
    for (const [key, value] of Object.entries(style))
      if (value !== null && value !== undefined) setStyle(yoga, node, key, value);
    if (drawn.name === 'RCTText') setText(yoga, node, drawn);
    else drawn.children.forEach((child, place) => node.insertChild(build(child), place));
    return node;
  }

  /** From the top of the screen, before anything is scrolled. */
  const topOf = (node?: Node | null): number =>
    node ? node.getComputedTop() + topOf(node.getParent()) : 0;
  const frameOf = ({ instance }: Drawn) => {
    const node = nodes.get(instance);
    return { top: topOf(node), height: node?.getComputedHeight() ?? 0 };
  };

  const size = { ...window, scale: 1, fontScale: 1, densityDpi: 160 };
  engine.emit('didUpdateDimensions', { windowPhysicalPixels: size, screenPhysicalPixels: size });
  const nativeModule = engine.globals.__turboModuleProxy as (name: string) => object;
  Object.assign(nativeModule('NativeDOMCxx'), {
    measureLayout(view: Drawn, holder: Drawn, _fail: unknown, tell: (...sizes: number[]) => void) {
      const { top, height } = frameOf(view);
      tell(0, top - frameOf(holder).top, 0, height);
    },
  });

  const having = (key: string, called: string) =>
    screen.all().findLast(({ props }) => props[key] === called);
  const find = (called: string) =>
    having('placeholder', called) ?? having('accessibilityLabel', called) ?? having('text', called);

  /** Where it is on the screen, and how much of its height is left by the views that cut it. */
  function place(called: string) {
    root?.freeRecursive();
    nodes.clear();
    root = build(screen.all()[0]!);
    root.calculateLayout(window.width, window.height);

    const path: Seen[] = [];
    for (let view: Seen | undefined = find(called); view; view = view.parent)
      if (nodes.has(view.instance)) path.unshift(view);
    let [scrolled, from, to] = [0, 0, window.height];
    for (const view of path) {
      const { top, height } = frameOf(view);
      if (view.props.onLayout && told.get(view.instance) !== height) {
        told.set(view.instance, height);
        screen.touch(view.instance, 'topLayout', { layout: { x: 0, y: 0, width: 0, height } });
      }
      if (view === path.at(-1) || (view.props.overflow ?? 'visible') !== 'visible')
        [from, to] = [Math.max(from, top - scrolled), Math.min(to, top - scrolled + height)];
      scrolled += screen.scrolled.get(view.instance) ?? 0;
    }
    const { top, height } = frameOf(path.at(-1)!);
    return { bottom: top - scrolled + height, height, seen: Math.max(0, to - from) };
  }

  /** An iPhone's, for the field with that placeholder. */
  async function showKeyboard(field: string, height: number): Promise<void> {
    place(field);
    screen.touch(find(field)!.instance, 'topFocus', {});
    const endCoordinates = { screenX: 0, screenY: window.height - height, height };
    engine.emit('keyboardWillShow', { endCoordinates });
    // Longer than anything takes to make room.
    await pause(1000);
  }

  return { place, showKeyboard };
}
