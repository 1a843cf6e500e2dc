import axios from 'axios';
import { modals } from '@/core/modal';
import { store } from '@/core/store';
import { setFirstLogin } from '@/core/store/loginInfo';
import { setApiUrl, setSoapServiceUrl } from '@/core/store/url';
import { watchCertificates } from './certificates';

const mockListeners = new Set<() => void>();
jest.mock('@/platform/pinning', () => ({
  onPinError: (listener: () => void) => {
    mockListeners.add(listener);
    return () => mockListeners.delete(listener);
  },
}));

const view = {
  setPage: jest.fn(),
  setStartStatus: jest.fn(),
  setLoading: jest.fn(),
  setIsInCompanyLogin: jest.fn(),
};

test('a company with refused servers is told of once and asked for again', () => {
  const asked = jest.spyOn(axios, 'get').mockRejectedValue(new Error('Network Error'));
  store.dispatch(setFirstLogin(true));
  const stop = watchCertificates(view);
  expect(asked).not.toHaveBeenCalled();
  for (const times of [1, 2]) {
    store.dispatch(setSoapServiceUrl('https://acme.test/soap'));
    store.dispatch(setApiUrl('https://acme.test/rest/'));
    expect(asked.mock.calls.map(([address]) => address)).toEqual(
      expect.arrayContaining(['https://acme.test/soap', 'https://acme.test/rest/']),
    );
    // Each of the requests is refused.
    for (const tell of [...mockListeners, ...mockListeners]) tell();
    expect(view.setStartStatus).toHaveBeenCalledTimes(times);
    expect(view.setPage).toHaveBeenLastCalledWith('boarding');
    expect(store.getState().url.soapServiceUrl).toBeNull();
    expect(store.getState().modal.modalType).toBe(modals.error);
  }
  stop();
  expect(mockListeners.size).toBe(0);
});
