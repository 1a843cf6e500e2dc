/*
 * Lists the companies behind an activity as links in one row. Pressing a link stores that company
 * as a search filter and then opens the search.
 */
import { useLanguage } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { store } from '@/core/store';
import { setSearchFilters } from '@/core/store/searchInfo';
import type { ActivityRecord } from '@/net/records';
import { AboutLink, AboutRow, Section } from './AboutRow';

type Producer = NonNullable<ActivityRecord['companies']>[number];

/** Opens the search with all that the company has made. */
function search({ companyCode: id, companyName: title }: Producer): void {
  // The same three values are given under capitalised and lower-case keys, and the filter has to
  // keep both sets.
  const company = { Id: id, Title: title, Count: 1, id, title, count: 1 };
  // The filter is stored before navigating, since the route's params carry only a flag and not the
  // company itself.
  store.dispatch(setSearchFilters({ Companies: [company] }));
  void NavigationService.navigate('Home', { screen: 'Search', params: { isCameWithFilter: true } });
}

export function Producers({ companies }: { companies: readonly Producer[] }) {
  const { filterCategories } = useLanguage();
  // Without this the row's label would stand there with nothing under it.
  if (companies.length === 0) return null;
  return (
    <Section>
      <AboutRow
        icon={require('@assets/images/briefcaseIcon.png')}
        label={filterCategories.Companies}
      >
        {companies.map((company) => (
          <AboutLink key={company.companyCode} onPress={() => search(company)}>
            {companies.length > 1 && '• '}
            {company.companyName}
          </AboutLink>
        ))}
      </AboutRow>
    </Section>
  );
}
