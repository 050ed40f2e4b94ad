/** For a request that names its session itself. It is sent and answered also when that session ends on the phone. */
export const bearer = (token: string) => ({ 'x-requested-with': 'XMLHttpRequest', Authorization: `Bearer ${token}` });
