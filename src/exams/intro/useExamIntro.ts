import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { latestOnly } from '@/core/session/latest';
import { useLoad } from '@/core/ui/useLoad';
import { getExamResult } from '@/net/exams';
import type { UnitRecord } from '@/net/records';
import { loadSummary } from './summary';

/** The exam's unit and summary, asked for again whenever somebody comes back from the exam. */
export function useExamIntro(opened: UnitRecord) {
  const [unit, setUnit] = useState(opened);
  const summary = useLoad(() => loadSummary(unit));
  const { reload } = summary;
  const { id } = opened;
  const [begin] = useState(latestOnly);
  const isOpening = useRef(true);
  useFocusEffect(
    useCallback(() => {
      if (isOpening.current) {
        isOpening.current = false;
        return;
      }
      const isWanted = begin();
      const reloadUnit = async () => {
        // Without an answer the unit stays as it was.
        const fresh = await getExamResult(id).catch(() => undefined);
        if (fresh?.exam && isWanted()) setUnit(fresh);
      };
      void reloadUnit();
      void reload();
    }, [id, reload, begin]),
  );
  return { unit, summary };
}
