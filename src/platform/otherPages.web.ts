const channel = new BroadcastChannel('app');

/** Tells the other pages of this browser that show the app. */
export const tellOtherPages = (topic: string, message: unknown): void =>
  channel.postMessage({ topic, message });

export const onOtherPage = (topic: string, listener: (message: unknown) => void): void =>
  channel.addEventListener('message', ({ data }) => {
    if (data.topic === topic) listener(data.message);
  });
