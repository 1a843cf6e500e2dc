import { ComingPage } from './ComingPage';

export default function BrowseWebView() {
  return <ComingPage title="browse" />;
}
