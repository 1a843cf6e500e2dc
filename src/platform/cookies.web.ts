/** A page can only drop its own cookies; those of other sites are the browser's. */
export async function clearCookies(): Promise<void> {
  for (const cookie of document.cookie.split('; ')) {
    const [name] = cookie.split('=');
    if (name) document.cookie = `${name}=; max-age=0; path=/`;
  }
}
