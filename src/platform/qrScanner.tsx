import { CameraView } from 'expo-camera';
import { StyleSheet } from 'react-native';

export interface QrScannerProps {
  /** Comes again and again for as long as a code is in view. */
  onRead: (text: string) => void;
  /** There is no camera, or the app may not use it. */
  onFail: () => void;
}

/** What the camera sees, and the codes in it. The camera is on as long as this is drawn. */
export const QrScanner = ({ onRead, onFail }: QrScannerProps) => (
  <CameraView
    mute
    barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
    onBarcodeScanned={({ data }) => onRead(data)}
    onMountError={onFail}
    style={StyleSheet.absoluteFill}
  />
);
