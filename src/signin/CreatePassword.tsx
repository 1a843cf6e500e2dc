import { ComingPage } from './ComingPage';

export default function CreatePassword() {
  return <ComingPage title="createNewPassword" />;
}
