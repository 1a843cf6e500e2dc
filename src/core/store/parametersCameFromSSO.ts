import { sliceReducer } from './slice';

/** Where a sign-in link leads, kept until the session has started. */
export interface SSOParameters {
  target: 'activity' | 'group' | 'course' | 'learningPath' | null;
  tabName: string | null;
  activityID: string | null;
  groupID: string | null;
  courseID: string | null;
  learningPathID: string | null;
}

const initial: SSOParameters = {
  target: null,
  tabName: null,
  activityID: null,
  groupID: null,
  courseID: null,
  learningPathID: null,
};

export const setSSOParameters = (data: Partial<SSOParameters>) =>
  ({ type: 'SET_SSO_PARAMETERS', data }) as const;
export const clearSSOParameters = () => ({ type: 'CLEAR_SSO_PARAMETERS' }) as const;

type Actions = ReturnType<typeof setSSOParameters | typeof clearSSOParameters>;

export const parametersCameFromSSO = sliceReducer<SSOParameters, Actions>(initial, {
  SET_SSO_PARAMETERS: (state, { data }) => ({ ...state, ...data }),
  // The learning path stays: without its target nobody reads it.
  CLEAR_SSO_PARAMETERS: (state) => ({ ...initial, learningPathID: state.learningPathID }),
});
