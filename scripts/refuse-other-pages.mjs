// Loaded into the bundler's process, whose sockets would let a page of any origin read the app's code and reload it.
import { Server } from 'node:http';
import { isLocalCaller } from '../local-exchange/http/isLocalCaller.ts';

const { emit } = Server.prototype;
Server.prototype.emit = function (event, ...values) {
  const [request] = values;
  if ((event === 'request' || event === 'upgrade') && !isLocalCaller(request)) return request.socket.destroy();
  return emit.call(this, event, ...values);
};
