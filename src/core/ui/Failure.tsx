import type { ComponentProps } from 'react';
import { failureText } from '@/net/failure';
import { FailureView } from './FailureView';

interface Props extends Omit<ComponentProps<typeof FailureView>, 'text'> {
  /** What the request was rejected with. */
  reason?: unknown;
  /** Says more than the usual text for the reason. */
  text?: string;
}

/** Something could not be loaded: says why, and offers another try. */
export const Failure = ({ reason, text = failureText(reason), ...rest }: Props) => (
  <FailureView text={text} {...rest} />
);
