import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { language } from '@/core/language';
import { show } from '@/core/modal';
import { useParams } from '@/core/navigation/useParams';
import { store } from '@/core/store';
import type { ExamRecord } from '../records';
import '../params';
import { ExamRun } from './ExamRun';
import { loadExam } from './loadExam';

/** The exam of this screen, as soon as it is there. Where there is none, the screen closes. */
export function useExamRun() {
  const params = useParams('Exam');
  const navigation = useNavigation();
  const [opened, setOpened] = useState<{ exam: ExamRecord; run: ExamRun }>();
  const [isFinishing, setFinishing] = useState(false);

  useEffect(() => {
    let isOpen = true;
    let run: ExamRun | undefined;
    const tell = (text: string) => void (isOpen && store.dispatch(show(2, { text })));
    const load = async () => {
      const exam = await loadExam(params.unit, tell).catch(() => tell(language.unexpectedError));
      if (!isOpen) return;
      if (!exam) return navigation.goBack();
      run = new ExamRun(exam, params, setFinishing);
      run.start();
      setOpened({ exam, run });
    };
    void load();
    return () => {
      isOpen = false;
      run?.stop();
    };
  }, [params, navigation]);

  return { opened, isFinishing };
}
