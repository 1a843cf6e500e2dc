import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { useHeldScreen } from '@/core/navigation/useHeldScreen';
import { useLeave } from '@/core/navigation/useLeave';
import { useParams } from '@/core/navigation/useParams';
import { preparePages } from '@/core/ui/HtmlView';
import type { ExamRecord } from '../records';
import { ExamRun } from './ExamRun';
import { holdInFront } from './leadBack';
import { loadExam } from './loadExam';

/** The exam of this screen, as soon as it is there. Where there is none, the screen closes. */
export function useExamRun() {
  const params = useParams('Exam');
  const navigation = useNavigation();
  const leave = useEffectEvent(useLeave().leave);
  const [opened, setOpened] = useState<{ exam: ExamRecord; run: ExamRun }>();
  const [isFinishing, setFinishing] = useState(false);

  // From the start, for a server may let nobody in twice, and until the answers are safe.
  useHeldScreen(true, { isDuty: true, ask: () => opened?.run.askToFinish() });

  useEffect(() => {
    const visit = { isOpen: true };
    let run: ExamRun | undefined;
    let close = () => {};
    holdInFront(params.unit.exam!.id, new Promise<void>((resolve) => (close = resolve)));
    const load = async () => {
      const exam = await loadExam(params.unit, visit);
      if (!visit.isOpen) return;
      if (!exam) return navigation.goBack();
      run = new ExamRun(exam, params, { showFinishing: setFinishing, leave: () => leave() });
      run.start();
      setOpened({ exam, run });
    };
    void preparePages();
    void load();
    return () => {
      visit.isOpen = false;
      run?.stop();
      close();
    };
  }, [params, navigation]);

  return { opened, isFinishing };
}
