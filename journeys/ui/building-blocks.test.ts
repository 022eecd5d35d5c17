/*
 * Tests single parts of the interface on a bare page. Vite bundles them once, before the tests,
 * into one script that `openBlocks` adds to an empty document at the platform's origin. The script
 * puts functions such as `formats`, `readText`, `savedText` and `finishSaving` on `window`, and
 * the tests call these through `page.evaluate`, next to real clicks and keys. Each test opens its
 * own page, so only the bundled code is shared.
 */
import type { Page } from 'playwright-core';
import { build, type Rolldown } from 'vite';
import { beforeAll, expect, test } from 'vitest';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
let script = '';

beforeAll(async () => {
  // With `write: false` the bundle is returned and not put on disk. The `iife` format makes it a
  // classic script without imports or exports, so it runs in a plain script tag.
  const result = await build({
    configFile: false,
    logLevel: 'error',
    build: {
      write: false,
      rolldownOptions: { input: 'journeys/support/blocks.tsx', output: { format: 'iife' } },
    },
  });
  // An `iife` bundle with one entry isn't split, so its first output holds all the code. The cast
  // is needed because `build` can also return a list of outputs or a watcher.
  script = (result as Rolldown.RolldownOutput).output[0].code;
});

/**
 * Opens the page of blocks, with `anchor` after the `#/` of the address. It returns only when the
 * editor is there, so callers can use the blocks at once.
 */
async function openBlocks(anchor = ''): Promise<Page> {
  const page = await orvetta.open('/icon.svg');
  // The route answers for a path that exists only here. It has to be set before `goto`, which is
  // why some other page of the platform is opened first.
  await page.route('**/blocks', (route) =>
    route.fulfill({ contentType: 'text/html', body: '<!doctype html><div id="root"></div>' }),
  );
  await page.goto(`${orvetta.origin}/blocks#/${anchor}`);
  // Comes after the navigation, which would throw away a script that was added earlier.
  await page.addScriptTag({ content: script });
  await page.getByRole('textbox', { name: 'Descrizione' }).waitFor();
  return page;
}

type Format = (text: string) => string;

test('descriptions show their text, and scripts in them never run', async () => {
  const page = await openBlocks();
  // Puts the text through every format and into the document. The result lists each distinct
  // outcome once, then tells whether a script has run: formats that agree give two entries, such
  // as 'Ciao 0' and false.
  const show = (text: string) =>
    page.evaluate(async (written) => {
      const { formats } = window as unknown as { formats: Format[] };
      const place = document.createElement('div');
      document.body.append(place);
      const shown = formats.map((format) => {
        place.innerHTML = format(written);
        const foreign = place.querySelectorAll('script, img, iframe, svg, style, [onclick], a[href^="java"]');
        // The visible text and the number of unwanted elements, so 'Ciao 0' means that only the
        // text is left.
        return `${place.textContent} ${foreign.length}`;
      });
      // Give a broken image time to fire its error event.
      await new Promise((resolve) => setTimeout(resolve, 20));
      // Each hostile text sets a global `ran` if its code is executed.
      return [...new Set(shown), 'ran' in window];
    }, text);

  for (const hostile of [
    '<p>Ciao<script>ran = 1</script></p>',
    '<p onclick="ran = 1">Ciao</p>',
    '<p>Ciao</p><img src=x onerror="ran = 1">',
    '<p><a href="javascript:ran = 1">Ciao</a></p>',
    '<p>Ciao</p><svg onload="ran = 1"><style>p { display: none }</style></svg>',
    '<p>Ciao</p><iframe srcdoc="<script>parent.ran = 1</script>"></iframe>',
  ]) {
    // The hostile text is on both sides only so that a failure shows which one it was.
    expect([hostile, ...(await show(hostile))]).toEqual([hostile, 'Ciao 0', false]);
  }
  const plain = 'Ciao &amp; </textarea><img src=x onerror="ran = 1">';
  // Two outcomes are right here, because the formats differ in whether they decode `&amp;`. In
  // both, the tags stay visible as text, and no image element is made.
  expect(await show(plain)).toEqual([`${plain} 0`, `${plain.replace('&amp;', '&')} 0`, false]);

  // Uses just the first format and returns its markup, where `show` compares what is displayed.
  const format = (text: string) =>
    page.evaluate((written) => (window as unknown as { formats: Format[] }).formats[0]?.(written), text);
  // Of the two styles only the colour is kept, and the two non-breaking spaces become a single
  // space.
  expect(await format('<p style="background: #000; color: red">Con&nbsp;&nbsp;<b>burro</b></p>')).toBe(
    '<p style="color: red;">Con <b>burro</b></p>',
  );
  // The word is removed as a style, but not when it is ordinary text.
  expect(await format('<p>background: nero;</p>')).toBe('<p>background: nero;</p>');
  expect(await format('<p>&nbsp;</p>')).toBe('');
  expect(await format('<a href="/x" target="_blank">x</a>')).toContain('rel="noopener noreferrer"');
});

test('the text editor keeps stored texts, only allows its own formats, and adds nothing', async () => {
  const page = await openBlocks();
  const text = page.getByRole('textbox', { name: 'Descrizione' });
  const saved = () => page.evaluate(() => (window as unknown as { savedText: () => string }).savedText());
  const read = (stored: string) =>
    page.evaluate(
      (value) => (window as unknown as { readText: (text: string) => void }).readText(value),
      stored,
    );
  /** Loads the text into the editor, and types a letter at its end and deletes it. */
  async function edit(stored: string) {
    // The letter and the Backspace cancel each other out, so a difference in the saved text comes
    // from the editor.
    await read(stored);
    await text.focus();
    await page.keyboard.press('Control+End');
    await page.keyboard.type('!');
    await page.keyboard.press('Backspace');
  }

  // Pairs of a stored text and what the editor makes of it. In the first, plain lines become a
  // paragraph, and a line that begins with a hyphen becomes a list item.
  for (const [stored, expected] of [
    ['Fish &amp; chips\n- pane', '<p>Fish &amp; chips</p><ul><li><p>pane</p></li></ul>'],
    ['<div class="dish-formatted-plain">Pane<br>e olio</div>', '<p>Pane<br>e olio</p>'],
    ['<h2>Alici</h2><ol><li>a</li></ol>', '<h2>Alici</h2><ol><li><p>a</p></li></ol>'],
    [
      '<p style="color: red">Con <span style="font-size: 1.25em">burro</span></p>',
      '<p><span style="color: red;">Con <span style="font-size: 1.25em;">burro</span></span></p>',
    ],
    [
      '<p><a href="https://mare.example" target="_blank">Mare</a></p>',
      '<p><a target="_blank" rel="noopener noreferrer" href="https://mare.example">Mare</a></p>',
    ],
  ] as const) {
    // The expected text is opened as well, and has to come out as it went in. Otherwise a
    // description would change again with each edit.
    for (const opened of [stored, expected]) {
      await edit(opened);
      await expect.poll(saved).toBe(expected);
    }
  }

  await read('');
  // Sends a made-up paste event with its own data. It doesn't touch the real clipboard, so the
  // window needs no extra permission.
  await text.evaluate((element) => {
    const clipboardData = new DataTransfer();
    clipboardData.setData(
      'text/html',
      `<h1 onclick="ran = 1">Ciao</h1><script>ran = 1</script><img src=x onerror="ran = 1">
       <p style="background: red; font-size: 11pt">a <a href="javascript:ran = 1">tutti</a></p>`,
    );
    element.dispatchEvent(new ClipboardEvent('paste', { clipboardData, bubbles: true, cancelable: true }));
  });
  // The heading loses its handler, the script and the image are gone, and the link with code in
  // its address is reduced to its words.
  await expect.poll(saved).toBe('<h1>Ciao</h1><p>a tutti</p>');
  expect(await page.evaluate(() => 'ran' in window)).toBe(false);

  await page.keyboard.press('Control+A');
  await page.keyboard.press('Backspace');
  // An emptied editor saves an empty text, not an empty paragraph.
  await expect.poll(saved).toBe('');
});

test("a colour from a record applies to its own element, and can't inject other styles", async () => {
  const page = await openBlocks();
  const themed = page.locator('.themed');
  const colours = () => themed.evaluateAll((all) => all.map((element) => getComputedStyle(element).color));
  // The first element has the colour of its record. The second has plain black, so no colour
  // reached it.
  await expect.poll(colours).toEqual(['rgb(46, 125, 91)', 'rgb(0, 0, 0)']);
  expect(await themed.first().isVisible()).toBe(true);
});

test('a link to an anchor works on a page that loads late, even in a collapsed section', async () => {
  // The first `#` of the address holds the route, and the second one the anchor, which is
  // percent-encoded: `perch%C3%A9` stands for `perché`.
  const page = await openBlocks('articolo#perch%C3%A9');
  const anchor = page.getByRole('heading', { name: 'Perché?' });
  await anchor.waitFor();
  // The heading can exist before the page has scrolled to it, so its position is polled.
  await expect
    .poll(() => anchor.evaluate((element) => element.getBoundingClientRect().top < innerHeight))
    .toBe(true);
});

test("a dialog keeps the focus, is locked while it saves, and doesn't block notices", async () => {
  const page = await openBlocks();
  const focus = () => page.evaluate(() => document.activeElement?.textContent);
  // While `root` is inert, nothing in it can be focused or clicked.
  const resting = () => page.evaluate(() => document.getElementById('root')?.inert);
  const press = (key: string) => page.keyboard.press(key);
  const dialogs = page.getByRole('dialog');

  await page.getByRole('button', { name: 'Nuovo piatto' }).click();
  expect(await resting()).toBe(true);
  // The focus goes round inside the dialog: backwards from its start to the last button, then
  // forwards to the first one again.
  await press('Shift+Tab');
  expect(await focus()).toBe('Salva');
  await press('Tab');
  expect(await focus()).toBe('✕');

  await page.getByRole('button', { name: 'Svuota' }).click();
  expect(await dialogs.count()).toBe(2);
  // Escape closes only the upper of the two dialogs, and the focus returns to the button that had
  // opened it.
  await press('Escape');
  await expect.poll(() => dialogs.count()).toBe(1);
  await expect.poll(focus).toBe('Svuota');

  await press('Tab');
  // Starts a save that stays pending until `finishSaving` is called, so the locked state can be
  // checked without a race. Escape has no effect in the meantime.
  await press('Enter');
  await press('Escape');
  expect(await dialogs.count()).toBe(1);
  expect(await page.getByLabel('Nome').isDisabled()).toBe(true);
  await page.evaluate('finishSaving()');
  await expect.poll(focus).toBe('Salva');

  // Playwright clicks only what can receive the click, so this would time out if the dialog
  // covered the notice or blocked it.
  await page.getByText('Salvato').click();
  await page.getByRole('button', { name: 'Chiudi' }).click();
  await expect.poll(() => dialogs.count()).toBe(0);
  await expect.poll(focus).toBe('Nuovo piatto');
  expect(await resting()).toBe(false);
});
