import { CourseDatesCard } from '@/catalog';
import { useLanguage } from '@/core/language';
import type { DataOf } from '@/core/modal';
import type { LearningPathActivity, LearningPathCourse } from '@/net/records';

declare module '@/core/modal/kinds' {
  interface ModalData {
    courseRegistration: {
      item: LearningPathCourse;
      redirectToActivity: (run: LearningPathActivity) => void;
    };
  }
}

/** A course of a path is given more than once: the user takes one of its dates. */
export default function CourseRegistrationModal({ data }: { data: DataOf<'courseRegistration'> }) {
  const { register, downloadModalClose } = useLanguage();
  return (
    <CourseDatesCard
      title={register}
      closeLabel={downloadModalClose}
      dates={data.item.Activities}
      nameOf={({ Name }) => Name}
      onChoose={data.redirectToActivity}
    />
  );
}
