type Listener = (event?: object) => void;

/** What native objects are made of, as expo-modules-core gives it to the app. */
export class EventEmitter {
  private readonly listeners = new Map<string, Set<Listener>>();

  addListener(name: string, listener: Listener) {
    const listeners = this.listeners.get(name) ?? new Set();
    this.listeners.set(name, listeners.add(listener));
    return { remove: () => void listeners.delete(listener) };
  }

  emit(name: string, event?: object): void {
    for (const listener of [...(this.listeners.get(name) ?? [])]) listener(event);
  }

  removeAllListeners(name: string): void {
    this.listeners.delete(name);
  }

  listenerCount(name: string): number {
    return this.listeners.get(name)?.size ?? 0;
  }
}

export class SharedObject extends EventEmitter {
  release(): void {
    // Only some hold anything.
  }
}
