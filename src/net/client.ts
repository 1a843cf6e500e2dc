import type { AxiosInstance, AxiosRequestConfig, AxiosResponse } from 'axios';

type WithoutBody = <Reply = unknown>(
  url: string,
  config?: AxiosRequestConfig,
) => Promise<AxiosResponse<Reply>>;
type WithBody = <Reply = unknown>(
  url: string,
  body?: unknown,
  config?: AxiosRequestConfig,
) => Promise<AxiosResponse<Reply>>;

/** Axios answers `any` where a call names no reply type; with this one nothing can be read then. */
export interface Client extends Pick<AxiosInstance, 'defaults' | 'interceptors'> {
  get: WithoutBody;
  delete: WithoutBody;
  post: WithBody;
  put: WithBody;
  request: (config: AxiosRequestConfig) => Promise<AxiosResponse>;
}
