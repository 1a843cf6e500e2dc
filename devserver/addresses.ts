import type { Company } from './company/companies';
import type { DevRequest } from './router';
import type { World } from './world';

export const findCompany = (world: World, code?: string): Company | undefined =>
  world.companies.find((company) => company.code === code?.toLowerCase());

/** The company's web address; under it are its SOAP service, its REST service and its pictures. */
export const companyAddress = ({ headers }: DevRequest, { code }: Company): string =>
  `http://${headers.host}/${code}/`;

/** The hosted video service, which all companies share. */
export const videoAddress = ({ headers }: DevRequest): string => `http://${headers.host}/video/`;

export const restAddress = (companyAddress: string): string => `${companyAddress}api/`;
