interface PageObjectShape {
  /** Where the page finds the object: "verdane.tonconnect" is `window.verdane.tonconnect`. */
  name: string;
  values: object;
  methods: readonly string[];
}

export type ToPage =
  | { id: string; result?: unknown }
  /** Without an `error` the page's promise is rejected with no reason. */
  | { id: string; failed: true; error?: string }
  | { event: unknown };

/** The method by which a new page makes itself known, before it can call any other. */
export const ARRIVE = '__arrive';

/** Is run in a page as text, so it may use nothing from outside. */
const installObject = `function (name, values, methods) {
  var waiting = {};
  var listeners = [];
  // No two pages use the same ids: a late answer finds nobody.
  var page = Math.random().toString(36).slice(2);
  var count = 0;

  var post = function (id, method, args) {
    window.ReactNativeWebView.postMessage(JSON.stringify({ object: name, id: id, method: method, args: args }));
  };

  var object = Object.assign({}, values);
  methods.forEach(function (method) {
    object[method] = function () {
      var args = Array.prototype.slice.call(arguments);
      return new Promise(function (resolve, reject) {
        var id = page + '-' + ++count;
        waiting[id] = { resolve: resolve, reject: reject };
        post(id, method, args);
      });
    };
  });
  object.listen = function (listener) {
    listeners.push(listener);
    return function () {
      listeners = listeners.filter(function (other) { return other !== listener; });
    };
  };
  Object.defineProperty(object, '__receive', {
    value: function (message) {
      if ('event' in message) {
        listeners.forEach(function (listener) { listener(message.event); });
        return;
      }
      var call = waiting[message.id];
      delete waiting[message.id];
      if (!call) return;
      if (message.failed) call.reject(message.error === undefined ? undefined : new Error(message.error));
      else call.resolve(message.result);
    },
  });

  var path = name.split('.');
  var last = path.pop();
  var parent = path.reduce(function (owner, key) { return (owner[key] = owner[key] || {}); }, window);
  parent[last] = object;
  post(page, '${ARRIVE}', []);
}`;

/** The script that puts the object into a page. */
export const createPageScript = ({ name, values, methods }: PageObjectShape) =>
  `(${installObject})(${JSON.stringify(name)}, ${JSON.stringify(values)}, ${JSON.stringify(methods)});`;

/** The script that hands an answer or an event to the object in a page. */
export const createDeliveryScript = (name: string, message: ToPage) =>
  `window.${name} && window.${name}.__receive(${JSON.stringify(message)})`;
