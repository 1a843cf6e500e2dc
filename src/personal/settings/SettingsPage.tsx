import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { StyleVariables, useThemeColors } from '@/core/ui';
import { useHeader } from '@/core/ui/headers';

interface Props {
  title: string;
  children: ReactNode;
}

/** The frame that all pages of the settings share. */
export function SettingsPage({ title, children }: Props) {
  const { backgroundColor } = useThemeColors();
  useHeader({ title, titleSize: StyleVariables.largeHeaderText });
  return (
    <ScrollView style={{ backgroundColor }} contentContainerStyle={styles.content}>
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ content: { paddingBottom: 40 } });
