import { isPageReplaced, keepScreens } from './newBuild';

const page = (...names: string[]) =>
  `<body>${names.map((name) => `<script src="/_expo/static/js/web/${name}.js"></script>`).join('')}</body>`;

type File = { type: string; status?: number };

const SCRIPT: File = { type: 'text/javascript' };

beforeEach(() => {
  sessionStorage.clear();
  document.body.innerHTML = page('common-1', 'index-1');
});

test.each<[string, { served: string; script?: File; prepare?: () => void }, boolean]>([
  ['has a newer build', { served: page('common-1', 'index-2') }, true],
  ['has the same build', { served: page('common-1', 'index-1') }, false],
  ['has only received the page of a newer one', { served: page('index-2'), script: { ...SCRIPT, status: 404 } }, false],
  ['sends a page for each missing file', { served: page('index-2'), script: { type: 'text/html' } }, false],
  ['is being repaired', { served: '<body>Back soon</body>' }, false],
  ['was the reason for a restart just now', { served: page('index-2'), prepare: () => keepScreens(undefined) }, false],
])('a server that %s', async (_, { served, script = SCRIPT, prepare }, isReplaced) => {
  prepare?.();
  global.fetch = jest.fn(async (_address, options) => {
    const { type, status = 200 }: File = options?.method === 'HEAD' ? script : { type: 'text/html' };
    return { ok: status === 200, headers: new Headers({ 'content-type': type }), text: async () => served } as Response;
  });
  expect(await isPageReplaced()).toBe(isReplaced);
});
