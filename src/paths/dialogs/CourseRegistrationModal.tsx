import { CourseDatesCard } from '@/catalog';
import { useLanguage } from '@/core/language';
import type { DataOf } from '@/core/modal';
import { runsOf } from '../courses';

/** A course of a path is given more than once: the user takes one of its dates. */
export default function CourseRegistrationModal({ data }: { data: DataOf<'courseRegistration'> }) {
  const { register, downloadModalClose } = useLanguage();
  return (
    <CourseDatesCard
      title={register}
      closeLabel={downloadModalClose}
      dates={runsOf(data.item)}
      nameOf={({ Name }) => Name}
      onChoose={data.redirectToActivity}
    />
  );
}
