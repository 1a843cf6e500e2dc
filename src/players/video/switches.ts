import { getSystemCustomizationValue } from '@/core/session/switches';
import { store } from '@/core/store';

function customization(code: number): number {
  const { afterLoginCustomization } = store.getState().customization;
  return Number.parseInt(String(getSystemCustomizationValue(afterLoginCustomization, code)), 10);
}

export const rateIsChangeable = (): boolean => customization(295) === 1;
/** On unless it is turned off. */
export const playsSequentially = (): boolean => customization(319) !== 0;
