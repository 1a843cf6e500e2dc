import { CourseDatesCard } from '@/catalog';
import { useLanguage } from '@/core/language';
import type { DataOf } from '@/core/modal';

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
