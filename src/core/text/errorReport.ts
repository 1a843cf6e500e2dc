import { addDocument } from '@/platform/documents';
import { clean, cleanRequest } from '@/platform/withoutSecrets';
import { store } from '../store';

/** Empty when there is nothing, or nothing that can be written as JSON. */
function toText(read: () => unknown): string {
  try {
    return JSON.stringify(read()) ?? '';
  } catch {
    return '';
  }
}

/** Tells the makers of the app what failed. Never fails itself, and nobody waits for it. */
export function saveErrorToFirestore(error: unknown, errorType?: unknown, unit?: unknown): void {
  const { request, response, message, stack, detail } = Object(error) as Record<string, unknown>;
  const errorDetails = {
    requestError: toText(() => request && cleanRequest(Object(request))),
    responseError: toText(() => clean(response)),
    message: toText(() => clean(message)),
    stack: toText(() => clean(stack)),
    detail: toText(() => clean(detail)),
    error: toText(() => clean(error)),
  };
  const report = {
    companyCode: store.getState().loginInfo.data?.companyUniqueName,
    unit: toText(() => clean(unit)),
    errorDetails: JSON.stringify(errorDetails),
    errorType: toText(() => errorType),
    dateTime: new Date(),
  };
  addDocument('Errors', report).catch(() => undefined);
}
