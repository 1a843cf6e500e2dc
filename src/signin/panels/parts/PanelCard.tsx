/*
 * Draws the white card of a panel, its title above whatever content the panel passes in; the title
 * has the role of a header, so screen readers and the tests can find the panel by it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors, fontFamily, StyleVariables, Text } from '@/core/ui';

interface Props {
  title: string;
  children: ReactNode;
}

export function PanelCard({ title, children }: Props) {
  return (
    <View style={styles.card}>
      <Text style={styles.title} accessibilityRole="header">
        {title}
      </Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 14, padding: 20, borderRadius: 20, backgroundColor: 'white' },
  title: {
    marginBottom: 2,
    color: Colors.loginTextColor,
    fontFamily: fontFamily.bold,
    fontSize: StyleVariables.modalHeaderTextSize,
  },
});
