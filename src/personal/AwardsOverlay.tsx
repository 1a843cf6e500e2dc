import { useEffect, useState } from 'react';
import { DialogBoundary, hideAwards } from '@/core/modal';
import { store, useAppSelector } from '@/core/store';
import type { AwardNotification } from '@/net/records';
import { AwardPopup } from './AwardPopup';
import { Dimmed } from './Dimmed';

/** For a whole list, however many of its cards have been seen. */
const showingTime = 10_000;

/** Shows what the user has earned, one card at a time. */
export default function AwardsOverlay() {
  const isShown = useAppSelector(({ modal }) => modal.showAwards);
  const awards = useAppSelector(({ modal }) => modal.awardsData?.data);
  if (!isShown || !awards?.length) return null;
  return (
    <DialogBoundary close={() => store.dispatch(hideAwards())}>
      <Awards awards={awards} />
    </DialogBoundary>
  );
}

function Awards({ awards }: { awards: AwardNotification[] }) {
  const [shown, setShown] = useState({ awards, index: 0 });
  // A list that comes while another is on screen begins anew.
  if (shown.awards !== awards) setShown({ awards, index: 0 });
  const { index } = shown;

  useEffect(() => {
    const timer = setTimeout(() => store.dispatch(hideAwards()), showingTime);
    return () => clearTimeout(timer);
  }, [awards]);

  const goOn = () => {
    if (index < awards.length - 1) setShown({ awards, index: index + 1 });
    else store.dispatch(hideAwards());
  };
  return (
    <Dimmed onPress={goOn}>
      <AwardPopup key={index} data={awards} index={index} />
    </Dimmed>
  );
}
