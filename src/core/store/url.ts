import { sliceReducer } from './slice';

/** Where the customer's servers are. */
export interface UrlState {
  restApiUrl: string | null;
  soapServiceUrl: string | null;
}

const initial: UrlState = { restApiUrl: null, soapServiceUrl: null };

export const setApiUrl = (url: string | null) => ({ type: 'SETAPIURL', url }) as const;
export const setSoapServiceUrl = (url: string | null) =>
  ({ type: 'SETSOAPSERVICEURL', url }) as const;
export const removeServiceUrls = () => ({ type: 'REMOVESERVICEURLS' }) as const;

type Actions = ReturnType<typeof setApiUrl | typeof setSoapServiceUrl | typeof removeServiceUrls>;

export const url = sliceReducer<UrlState, Actions>(initial, {
  SETAPIURL: (state, action) => ({ ...state, restApiUrl: action.url }),
  SETSOAPSERVICEURL: (state, action) => ({ ...state, soapServiceUrl: action.url }),
  REMOVESERVICEURLS: () => initial,
});
