import { XMLParser } from 'fast-xml-parser';
import { xml, type Reply } from '../replies';

const parser = new XMLParser({
  ignoreAttributes: false,
  parseTagValue: false,
  parseAttributeValue: false,
  trimValues: false,
});

export interface Call {
  operation: string;
  namespace: string;
  values: Record<string, string>;
}

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

export function readCall(message: unknown): Call {
  const document: unknown = parser.parse(String(message));
  const envelope = isRecord(document) ? document['soap:Envelope'] : undefined;
  const body = isRecord(envelope) ? envelope['soap:Body'] : undefined;
  const [operation, content] = Object.entries(isRecord(body) ? body : {}).find(([, value]) =>
    isRecord(value),
  ) ?? [''];
  if (!isRecord(content)) throw new Error('The message has no operation.');
  const values = Object.entries(content).filter(([name]) => !/^[#@]/.test(name));
  return {
    operation,
    namespace: String(content['@_xmlns'] ?? ''),
    values: Object.fromEntries(values.map(([name, value]) => [name, String(value)])),
  };
}

const escape = (text: string) =>
  text.replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('>', '&gt;');
const cdata = (text: string) => `<![CDATA[${text.replaceAll(']]>', ']]]]><![CDATA[>')}]]>`;

const envelope = (body: string) =>
  `<?xml version="1.0" encoding="utf-8"?>
<soap:Envelope xmlns:soap="http://schemas.xmlsoap.org/soap/envelope/" xmlns:xsi="http://www.w3.org/2001/XMLSchema-instance" xmlns:xsd="http://www.w3.org/2001/XMLSchema">
  <soap:Body>${body}</soap:Body>
</soap:Envelope>`;

/** Some operations of the real service answer in CDATA, others escape. */
const inCdata = new Set([
  'CheckIfCompanyExists',
  'GetCustomizationListBeforeLogin',
  'CheckSSOToken',
]);

export function result({ operation, namespace }: Call, text: string): Reply {
  const content = inCdata.has(operation) ? cdata(text) : escape(text);
  return xml(
    envelope(
      `<${operation}Response xmlns="${escape(namespace)}"><${operation}Result>${content}</${operation}Result></${operation}Response>`,
    ),
  );
}

export const fault = (reason: string): Reply =>
  xml(
    envelope(
      `<soap:Fault><faultcode>soap:Client</faultcode><faultstring>${escape(reason)}</faultstring></soap:Fault>`,
    ),
    500,
  );
