import { fireEvent, screen } from '@testing-library/react';
import { Platform } from 'react-native';
import { language } from '@/core/language';
import { RefreshControl } from '@/platform/refreshControl';
import { drawPart } from '@/testing/openScreen';
import { PagedList } from './PagedList';
import { Text } from './Text';

jest.mock('@/platform/refreshControl', () => ({
  RefreshControl: jest.fn(({ children }) => children),
}));
const isShownToLoad = () => jest.mocked(RefreshControl).mock.lastCall![0].refreshing;

const idle = { busy: undefined, failure: undefined, refresh: jest.fn(), loadMore: jest.fn() };

function Row({ name }: { name: string }) {
  if (name === 'broken') throw new Error(name);
  return <Text>{name}</Text>;
}

test('a row that cannot be drawn costs only itself', () => {
  jest.spyOn(console, 'error').mockImplementation();
  drawPart(
    <PagedList
      pages={{ ...idle, items: ['first', 'broken', 'last'] }}
      keyExtractor={(name) => name}
      renderItem={({ item }) => <Row name={item} />}
      empty={<></>}
    />,
  );
  screen.getByText('first');
  screen.getByText('last');
  screen.getByText(language.unexpectedError);
});

test.each([
  ['ios', false],
  ['android', true],
] as const)('on %s, a list that is read further down shows that it loads: %s', (system, is) => {
  jest.replaceProperty(Platform, 'OS', system);
  drawPart(
    <PagedList
      pages={{ ...idle, busy: 'refresh', items: ['first', 'last'] }}
      keyExtractor={(name) => name}
      renderItem={({ item }) => <Row name={item} />}
      empty={<></>}
    />,
  );
  expect(isShownToLoad()).toBe(true);
  const rows = screen.getByText('first').closest('[class*="r-overflowY"]')!;
  rows.scrollTop = 900;
  fireEvent.scroll(rows);
  expect(isShownToLoad()).toBe(is);
});
