import type { ViewStyle } from 'react-native';

/** Sections below each other. */
export const sectionsStyle: ViewStyle = { flexGrow: 1, gap: 25, paddingVertical: 17.5 };
