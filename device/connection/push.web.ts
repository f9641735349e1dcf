import type * as phone from './push';

/* A page gets no pushes and shows no notifications. */
export const createChannel: typeof phone.createChannel = async () => false;
export const notify: typeof phone.notify = async () => {};
export const requestPermission: typeof phone.requestPermission = async () => {};
export const deviceToken: typeof phone.deviceToken = async () => '';
export const listen: typeof phone.listen = () => () => {};
export const startOneSignal: typeof phone.startOneSignal = () => () => {};
