import { screen } from '@testing-library/react';
import { language } from '@/core/language';
import { drawPart } from '@/testing/openScreen';
import { PagedList } from './PagedList';
import { Text } from './Text';

function Row({ name }: { name: string }) {
  if (name === 'broken') throw new Error(name);
  return <Text>{name}</Text>;
}

test('a row that cannot be drawn costs only itself', () => {
  jest.spyOn(console, 'error').mockImplementation();
  const idle = { busy: undefined, failure: undefined, refresh: jest.fn(), loadMore: jest.fn() };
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
