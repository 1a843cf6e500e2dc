const channel = new BroadcastChannel('app');

/** Tells the other pages of this browser that show the app. */
export const tellOtherPages = (message: string): void => channel.postMessage(message);

export const onOtherPage = (listener: (message: string) => void): void =>
  channel.addEventListener('message', ({ data }) => listener(String(data)));
