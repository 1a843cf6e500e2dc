import type { Person } from '../company/people';
import type { Device } from '../world';
import { withSession, type Caller, type Operations } from './operations';

const update = ({ userID }: Person, { world }: Caller, changes: Device) =>
  world.devices.set(userID, { ...world.devices.get(userID), ...changes });

export const deviceOperations: Operations = {
  UpdateUserMobilPushID: withSession((person, { newPushID, OSType }, caller) => {
    // Who used the device before gets no more pushes on it.
    for (const device of caller.world.devices.values())
      if (device.pushID === newPushID) delete device.pushID;
    update(person, caller, { pushID: newPushID, OSType });
  }),

  UpdateUserMobileAppVersion: withSession((person, { appVersion }, caller) => {
    update(person, caller, { appVersion });
  }),

  UpdateUserMobileUUID: withSession((person, { mobileUUID }, caller) => {
    update(person, caller, { mobileUUID });
  }),

  /** Despite its name it only signs the device off. */
  DeleteUserAccount: withSession(({ userID }, { userToken = '' }, { world }) => {
    world.devices.delete(userID);
    world.tokens.delete(userToken);
  }),
};
