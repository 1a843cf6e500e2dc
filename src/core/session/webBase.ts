import { getSoapBaseUrl } from '@/net/soapClient';

const servicePaths = [
  'rudidozu50_service/lms_mobileservice.asmx',
  'rudidozu60_service/lms_mobileservice.asmx',
];

/** The customer's web address, before which the relative addresses of pictures belong. */
export const getImageBaseUrl = (): string =>
  servicePaths.reduce((address, path) => address.replace(path, ''), getSoapBaseUrl().toLowerCase());
export const handleSoapAPIBaseUrl = getImageBaseUrl;
