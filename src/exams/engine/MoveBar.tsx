import { useLanguage } from '@/core/language';
import { BarButton, ButtonBar } from '@/core/ui/ButtonBar';

interface Props {
  isLast: boolean;
  /** The next question opens only then; the exam can be finished in any case. */
  isReady: boolean;
  back?: () => void;
  forward: () => void;
  finish: () => void;
}

/** The ways from a question to its neighbours. */
export function MoveBar({ isLast, isReady, back, forward, finish }: Props) {
  const language = useLanguage();
  return (
    <ButtonBar>
      {back && <BarButton look="outlined" place="start" text={language.back} onPress={back} />}
      <BarButton
        place="end"
        disabled={!isReady && !isLast}
        isDimmed={!isReady}
        text={isLast ? language.finishExam : language.forward}
        onPress={isLast ? finish : forward}
      />
    </ButtonBar>
  );
}
