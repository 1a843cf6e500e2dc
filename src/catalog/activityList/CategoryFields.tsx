import { useState } from 'react';
import { useLoad } from '@/core/ui/useLoad';
import { getActivityCategories, type NamedChoice } from '@/net/activityFilters';
import { ChoiceField } from './ChoiceField';
import { allValue, withCategory } from './filter';

/** Stands above the categories of the top level. */
const parentCategoryNumber = -1;

interface Props {
  levels: readonly NamedChoice[];
  category: readonly number[];
  onChange: (category: number[]) => void;
}

/** A field for each level of the category tree; one opens when something is chosen above it. */
export function CategoryFields({ levels, category, onChange }: Props) {
  const [open, setOpen] = useState(Math.max(category.length, 1));
  return levels.map(({ id, text }, level) => (
    <LevelField
      key={id}
      label={text}
      above={level === 0 ? parentCategoryNumber : category[level - 1]}
      value={category[level]}
      disabled={level >= open}
      onChoose={(choice) => {
        setOpen(level + (choice === allValue ? 1 : 2));
        onChange(withCategory(category, level, choice));
      }}
    />
  ));
}

interface LevelProps {
  label: string;
  above?: number;
  value?: number;
  disabled: boolean;
  onChoose: (choice: number) => void;
}

function LevelField({ above = allValue, disabled, ...rest }: LevelProps) {
  const isAsked = !disabled && above !== allValue;
  const { load } = useLoad(
    async () => (isAsked ? await getActivityCategories(above) : []),
    isAsked ? above : '',
  );
  const found = load.state === 'ready' ? load.value : [];
  const choices = found.map(({ id, title }) => ({ value: id, label: title }));
  return <ChoiceField {...rest} disabled={disabled} choices={choices} />;
}
