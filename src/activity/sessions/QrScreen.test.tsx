import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { encryptData } from '@/platform/crypto';
import { checkPermission } from '@/platform/permissions';
import { restApi } from '@/net/rest';
import { openScreen } from '@/testing/openScreen';
import { activityDialogs } from '../dialogs';
import QrScreen from './QrScreen';

/** What the library gives to the system's camera view. */
interface NativeCamera {
  barcodeScannerEnabled: boolean;
  barcodeScannerSettings?: { barcodeTypes: string[] };
  onBarcodeScanned: (event: { nativeEvent: { type: string; data: string } }) => void;
  onMountError: (event: { nativeEvent: { message: string } }) => void;
}

let camera: NativeCamera | undefined;
// The tests run as a browser; this is the phones' form.
jest.mock('@/platform/qrScanner', () => jest.requireActual('../../platform/qrScanner.tsx'));
jest.mock('../../../node_modules/expo-camera/build/ExpoCamera', () => ({
  __esModule: true,
  default: function Camera(props: NativeCamera) {
    const { useEffect } = jest.requireActual('react');
    useEffect(() => {
      camera = props;
      return () => {
        camera = undefined;
      };
    });
    return null;
  },
}));
jest.mock('@/platform/permissions');
jest.mock('./locationInfo', () => ({ locationInfo: async () => '40.5,-3.75' }));
beforeAll(() => registerFeatures([{ dialogs: activityDialogs, screens: { QrScreen } }]));

const put = jest.spyOn(restApi, 'put');
beforeEach(() => put.mockReset());

const meeting = { ActivityID: 7, UnitID: 101, SessionID: 2, ActivityName: 'Safety' };
/** Holds codes before the camera, which tells only of the kinds that it was asked for. */
const show = (...texts: string[]) =>
  act(async () => {
    const { barcodeScannerEnabled, barcodeScannerSettings, onBarcodeScanned } = camera!;
    if (!barcodeScannerEnabled || !barcodeScannerSettings?.barcodeTypes.includes('qr')) return;
    for (const data of texts) onBarcodeScanned({ nativeEvent: { type: 'qr', data } });
  });

test('a foreign, damaged or unfit code is told, and another can be read', async () => {
  openScreen('QrScreen');
  const sealed = await encryptData(JSON.stringify(meeting));
  const foreign = [
    'https://menu.test',
    `${sealed.slice(0, -8)}AAAAAAA=`,
    'A'.repeat(4000),
    await encryptData('"ActivityID UnitID SessionID"'),
    await encryptData(JSON.stringify({ ...meeting, UnitID: '1&fromQrCode=0' })),
  ];
  for (const code of foreign) {
    await waitFor(() => expect(camera).toBeDefined());
    await show(code);
    await screen.findByText(language.anErrorOccurredMessage);
    expect(camera).toBeUndefined();
    fireEvent.click(screen.getByText(language.tryAgain));
  }
  expect(put).not.toHaveBeenCalled();
});

test.each([
  ['no answer', { reason: { noInternet: true } }, 'anErrorOccurredMessage'],
  ['an unknown outcome', { reply: { status: 200, data: { Status: 9 } } }, 'anErrorOccurredMessage'],
  ['a refusal', { reason: { response: { status: 403, data: 'Too late.' } } }, 'Too late.'],
  ['a record', { reason: { response: { data: { Message: 'Too late.' } } } }, 'Too late.'],
  ['a page', { reason: { response: { data: '<h1>500</h1>' } } }, 'anErrorOccurredMessage'],
])('after %s the user reads why and can leave', async (_, answer, text) => {
  openScreen('QrScreen');
  if ('reply' in answer) put.mockResolvedValue(answer.reply as never);
  else put.mockRejectedValue(answer.reason);
  await show(await encryptData(JSON.stringify(meeting)));
  await screen.findByText(text in language ? language.anErrorOccurredMessage : text);
  fireEvent.click(screen.getByText(language.cancel));
  await waitFor(() => expect(NavigationService.getActiveScreen()).not.toBe('QrScreen'));
});

test('one code at a time checks in, and leads to its unit', async () => {
  openScreen('QrScreen');
  const move = jest.spyOn(NavigationService, 'goBackAndNavigate');
  put.mockResolvedValue({ status: 200, data: { Status: 2 } } as never);
  await show(
    await encryptData(JSON.stringify(meeting)),
    await encryptData(JSON.stringify({ ...meeting, SessionID: 3 })),
  );
  await screen.findByText('ActivityDetail');
  expect(put).toHaveBeenCalledTimes(1);
  expect(put.mock.lastCall![0]).toMatch(
    /activityID=7&unitID=101&sessionNo=2&locationInfo=40.5(,|%2C)-3.75&fromQrCode=true/,
  );
  const opened = { activityId: 7, SelectedUnitId: 101, showSuccessModal: false, title: 'Safety' };
  expect(move).toHaveBeenCalledWith('ActivityDetail', expect.objectContaining(opened));
});

test.each([
  ['is in use', true, 'anErrorOccurredMessage'],
  ['may not be used', false, 'cameraPermissionDeniedText'],
] as const)('a camera that %s is told, and can be tried again', async (_, mayFilm, text) => {
  jest.mocked(checkPermission).mockResolvedValue(mayFilm);
  openScreen('QrScreen');
  await act(async () => camera!.onMountError({ nativeEvent: { message: 'Not started' } }));
  await screen.findByText(language[text]);
  expect(camera).toBeUndefined();
  fireEvent.click(screen.getByText(language.tryAgain));
  await waitFor(() => expect(camera).toBeDefined());
});
