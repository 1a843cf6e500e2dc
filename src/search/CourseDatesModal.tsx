import { CourseDatesCard } from '@/catalog';
import { useLanguage } from '@/core/language';
import type { DataOf } from '@/core/modal';
import type { CatalogDate, SearchResultItem } from '@/net/records';

declare module '@/core/modal/kinds' {
  interface ModalData {
    courseDates: {
      item: SearchResultItem;
      checkCatalogModeAndRedirect: (date: CatalogDate) => void;
    };
  }
}

/** A course that was found is given more than once: the user takes one of its dates. */
export default function CourseDatesModal({ data }: { data: DataOf<'courseDates'> }) {
  const { datesOfCourse, courseModalBack } = useLanguage();
  return (
    <CourseDatesCard
      title={datesOfCourse}
      closeLabel={courseModalBack}
      dates={data.item.Activities ?? []}
      nameOf={({ ActivityTitle }) => ActivityTitle}
      onChoose={data.checkCatalogModeAndRedirect}
    />
  );
}
