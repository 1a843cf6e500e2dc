import { Component, type ReactNode } from 'react';
import { language } from '../language';
import { store } from '../store';
import { modals, show } from '../store/modal';

interface Props {
  /** Takes away what stands around the dialog. */
  close: () => void;
  children: ReactNode;
}

/** A dialog that breaks closes and says so; the screen below it stays. */
export class DialogBoundary extends Component<Props, { failed: boolean }> {
  override state = { failed: false };
  static getDerivedStateFromError = () => ({ failed: true });

  override componentDidCatch() {
    const messageBroke = store.getState().modal.modalType === modals.error;
    this.props.close();
    if (!messageBroke) store.dispatch(show(modals.error, { text: language.unexpectedError }));
  }

  override render() {
    return this.state.failed ? null : this.props.children;
  }
}
