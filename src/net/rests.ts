const shortest = 60_000;
const hour = 60 * 60_000;

/** What is left alone for a while after it failed in vain: a minute, then longer each time. */
export class Rests {
  readonly #begun = new Map<string, { at: number; length: number }>();

  begin(name: string, longest = hour): void {
    const before = this.#begun.get(name);
    const length = before ? Math.min(2 * before.length, longest) : shortest;
    this.#begun.set(name, { at: Date.now(), length });
  }

  has(name: string): boolean {
    const { at, length } = this.#begun.get(name) ?? { at: 0, length: 0 };
    const passed = Date.now() - at;
    // Somebody may have set the clock back.
    return passed >= 0 && passed < length;
  }

  end(name: string): void {
    this.#begun.delete(name);
  }
}
