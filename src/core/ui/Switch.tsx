import { Platform, Switch as NativeSwitch, type SwitchProps } from 'react-native';

const off = '#767577';

// The browser's switch names the colour of its knob itself.
const knob = Platform.OS === 'web' ? { activeThumbColor: 'white', thumbColor: 'white' } : {};

export function Switch({ style, ...rest }: SwitchProps) {
  return (
    <NativeSwitch
      ios_backgroundColor={off}
      trackColor={{ false: off, true: '#30d158' }}
      style={[rest.disabled && { opacity: 0.5 }, style]}
      {...knob}
      {...rest}
    />
  );
}
