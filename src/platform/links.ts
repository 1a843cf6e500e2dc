import { Linking } from 'react-native';

/** Hears of each link that the system hands to the running app; answers what ends that. */
export function onLink(listener: (address: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
}
