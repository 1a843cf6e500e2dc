import { useState } from 'react';
import { useReturn } from '@/core/navigation/useReturn';
import { latestOnly } from '@/core/session/latest';
import { useLateDelivery } from '@/core/ui/useLateDelivery';
import { useLoad } from '@/core/ui/useLoad';
import { getExamResult } from '@/net/exams';
import type { UnitRecord } from '@/net/records';
import { loadSummary } from './summary';

/** The exam's unit and summary, asked for again whenever somebody comes back from the exam, or its end arrives. */
export function useExamIntro(opened: UnitRecord) {
  const [unit, setUnit] = useState(opened);
  const summary = useLoad(() => loadSummary(unit));
  const { reload } = summary;
  const { id } = opened;
  const [begin] = useState(latestOnly);
  const refresh = () => {
    const isWanted = begin();
    const reloadUnit = async () => {
      // Without an answer the unit stays as it was.
      const fresh = await getExamResult(id).catch(() => undefined);
      if (fresh?.exam && isWanted()) setUnit(fresh);
    };
    void reloadUnit();
    void reload();
  };
  useReturn(refresh);
  useLateDelivery((unitIDs) => {
    if (!unitIDs) refresh();
  });
  return { unit, summary };
}
