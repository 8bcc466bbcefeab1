/** The vendor's web client, as far as the app uses it. It never asks the browser where it is: the switches say. */
export const WEB_CLIENT = `(() => {
  const service = document.currentScript.src.replace(/\\/[^/]*$/, '');
  const handlers = new Map();
  const emit = (event, ...args) => handlers.get(event)?.forEach((handler) => handler(...args));
  const ask = (path, body) =>
    fetch(service + path, { method: 'POST', body: JSON.stringify(body) })
      .then((response) => response.json())
      .catch(() => ({ code: path === '/connect' ? 612 : 602, message: 'No connection' }));
  const request = {};
  let fields = {};
  let isConnected = false;
  let socket;

  window.GeoComply = {
    Client: {
      on: (event, handler) => void handlers.set(event, [...(handlers.get(event) ?? []), handler]),
      off: (event) => void handlers.delete(event),
      async connect(key, env) {
        const { code, message } = await ask('/connect', { env });
        isConnected = code === undefined;
        if (isConnected) emit('connect');
        else emit('error', code, message);
      },
      setLicense: (license) => void (request.license = license),
      setUserId: (userId) => void (request.userId = userId),
      setGeolocationReason: (reason) => void (request.reason = reason),
      setRequireLocationService() {},
      customFields: { set: (key, value) => void (fields[key] = value) },
      async requestGeolocation() {
        if (!isConnected) return emit('error', 600, 'The client is not connected');
        const answer = ask('/locate', { ...request, fields });
        fields = {};
        const { packet, code, message } = await answer;
        if (packet) emit('geolocation', packet);
        else emit('error', code, message);
      },
      startMyIpService() {
        if (socket && socket.readyState <= WebSocket.OPEN) return;
        socket = new WebSocket(service.replace(/^http/, 'ws') + '/events');
        socket.onmessage = ({ data }) => {
          if (data === 'ip-change') return emit('my_ip_success');
          isConnected = false;
          emit('error', 612, 'The connection was lost');
        };
      },
      stopMyIpService() {
        const closing = socket;
        socket = undefined;
        if (!closing) return;
        closing.onmessage = null;
        // A browser logs an error for a socket that is closed before it has opened.
        if (closing.readyState === WebSocket.CONNECTING) closing.onopen = () => closing.close();
        else closing.close();
      },
      ackMyIpSuccess() {},
    },
  };
})();
`;
