import type { ImageSourcePropType } from 'react-native';
import { useLanguage } from '@/core/language';
import { surveyTypeConverter } from '@/core/rules';
import { ValueRow } from '@/core/ui/ValueRow';

interface Props {
  icon: ImageSourcePropType;
  label: string;
  value?: string | number;
}

/** Left out when there is nothing to tell. */
export const FactRow = ({ value, ...rest }: Props) =>
  value === undefined || value === '' ? null : <ValueRow value={value} {...rest} />;

export function KindRow({ kind }: { kind?: number }) {
  const { type1 } = useLanguage();
  const name = kind === undefined ? undefined : surveyTypeConverter(kind);
  return <FactRow icon={require('@assets/images/tagIcon.png')} label={type1} value={name} />;
}

export function ActivityRow({ title }: { title?: string }) {
  const { activity } = useLanguage();
  return <FactRow icon={require('@assets/images/bookIcon.png')} label={activity} value={title} />;
}

export function CourseRow({ title }: { title?: string }) {
  const { oneCourse } = useLanguage();
  return (
    <FactRow icon={require('@assets/images/folderIcon.png')} label={oneCourse} value={title} />
  );
}
