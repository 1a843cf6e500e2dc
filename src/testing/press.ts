import { act, fireEvent, screen } from '@testing-library/react';

/** Presses a button once it is there, and lets the app follow. Of several it is the one in front. */
export async function press(name: string | RegExp, role = 'button'): Promise<void> {
  const found = await screen.findAllByRole(role, { name });
  await act(async () => void fireEvent.click(found.at(-1)!));
}
