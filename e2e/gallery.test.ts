/*
 * Opens a gallery of components in a browser and checks what needs real rendering: typefaces and
 * drawings, computed styles, the accessibility tree, sizes on narrow and wide screens, keyboard,
 * swipe and scroll. openGallery() is the usual start, and a template in the query picks a page
 * template to show. Exhibits are found by their data-hook. Layout and scrolling settle with a
 * delay, so several measurements are polled.
 */
import { resolve } from 'node:path';
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { countLines, openBrowser, PAGES, swipe } from './browser';

const { newPage } = openBrowser();

const GALLERY = `${PAGES}/gallery.html`;
const hook = (page: Page, name: string) => page.locator(`[data-hook="${name}"]`);

async function openGallery(address = GALLERY) {
  const page = await newPage();
  // The listeners are attached before goto(), or errors from the first load would be lost. The
  // array goes on filling after the return.
  const errors: string[] = [];
  page.on('console', (message) => message.type() === 'error' && errors.push(message.text()));
  page.on('pageerror', (error) => errors.push(error.message));
  await page.goto(address);
  await page.waitForSelector('#root > *');
  return { page, errors };
}

// A phone opens the built page from a file.
test.each([
  ['a server', GALLERY],
  ['a file', `file://${resolve(`.test/${process.env.ZORVA_PORT}/pages/gallery.html`)}`],
])('from %s, all typefaces, pictures and drawings arrive', async (_, address) => {
  const { page, errors } = await openGallery(address);
  const { missing, broken, drawings, outside } = await page.evaluate(async () => {
    // A face that fails to load is replaced by its family name, so a string in the result marks a
    // failure.
    const faces = await Promise.all([...document.fonts].map((face) => face.load().catch(() => face.family)));
    // Some are missing on purpose.
    const pictures = [...document.images].filter(({ src }) => !src.endsWith(',missing'));
    // decode() rejects for a broken picture. The rejection is swallowed here, and a naturalWidth
    // of 0 names the picture below.
    await Promise.all(pictures.map((picture) => picture.decode().catch(() => undefined)));
    const paths = [...document.querySelectorAll<SVGPathElement>('[data-hook="Icon names"] path')];
    // An icon has a field of 24 by 24. A path that starts at x = 20 and is 5 wide ends at 25 and
    // is reported, as is one without width.
    return {
      missing: faces.filter((face) => typeof face === 'string'),
      broken: pictures.filter((picture) => picture.naturalWidth === 0).map((picture) => picture.src),
      drawings: paths.length,
      outside: paths
        .map((path) => ({ box: path.getBBox(), name: path.closest('div')?.textContent }))
        .filter(
          ({ box: { x, y, width, height } }) => !width || x < 0 || y < 0 || x + width > 24 || y + height > 24,
        ),
    };
  });
  // The number of drawings guards the last check: with no path found, outside would be empty too.
  expect({ missing, broken, drawings, outside }).toEqual({
    missing: [],
    broken: [],
    drawings: 145,
    outside: [],
  });
  expect(errors).toEqual([]);
  // In place of the one that is missing.
  await hook(page, 'Banner').locator('img[src^="data:image/svg+xml"]').waitFor();
});

const WHITE = 'rgb(255, 255, 255)';
const PRIMARY = 'rgb(18, 178, 159)';
const CLEAR = 'rgba(0, 0, 0, 0)';

test('the theme reaches buttons, fields and texts', async () => {
  const { page } = await openGallery();
  // Keys are data-hooks, and values are written as getComputedStyle() reports them. Properties
  // that are not listed are not compared.
  const expected: Record<string, Record<string, string>> = {
    primary: { backgroundColor: PRIMARY, color: WHITE, borderTopWidth: '0px', height: '40px' },
    'primary-disabled': { backgroundColor: 'rgb(211, 218, 221)', color: 'rgb(7, 46, 63)', opacity: '0.5' },
    'transparent-disabled': { backgroundColor: CLEAR, color: CLEAR, cursor: 'default' },
    outline: { backgroundColor: CLEAR, color: PRIMARY, borderTop: `1px solid ${PRIMARY}` },
    'outline-disabled': { borderTop: `1px solid ${CLEAR}` },
    outlineDanger: { color: 'rgb(242, 87, 87)', borderTopColor: 'rgb(248, 171, 171)' },
    Normal: {
      borderBottom: '1px solid rgb(155, 165, 174)',
      flexDirection: 'row',
      padding: '24px 12px 8px',
      fontFamily: 'Roboto, sans-serif',
    },
    Wrong: { borderBottomColor: 'rgb(242, 87, 87)', animationDuration: '0.3s' },
    Disabled: { opacity: '0.6', cursor: 'not-allowed' },
    unknown: { width: '24px', height: '24px' },
  };
  // The function runs in the page and cannot see this scope, so the table is handed over as an
  // argument.
  const found = await page.evaluate(
    (expected) =>
      Object.entries(expected).map(([name, styles]) => {
        const style = getComputedStyle(document.querySelector(`[data-hook="${name}"]`)!);
        return [name, Object.fromEntries(Object.keys(styles).map((key) => [key, style[key as 'color']]))];
      }),
    expected,
  );
  expect(Object.fromEntries(found)).toEqual(expected);
  // What only styles an element, or what the user typed, is no attribute of it.
  expect(await page.locator('div:is([color], [direction], [wrap], [value], [disabled])').count()).toBe(0);
});

test('whatever can be pressed or typed into has a role and a name', async () => {
  const { page } = await openGallery();
  // The tree is read through the DevTools protocol, which ties this test to Chromium.
  const session = await page.context().newCDPSession(page);
  const { nodes } = await session.send('Accessibility.getFullAXTree');
  const controls = nodes.filter(
    ({ ignored, properties }) =>
      !ignored && properties?.some(({ name, value }) => name === 'focusable' && value.value),
  );
  // With an empty list the next check would have nothing to object to.
  expect(controls.length).toBeGreaterThan(100);
  // A generic role or an empty name tells a screen reader nothing about a control. Whole nodes are
  // compared, so a failure prints the culprits.
  expect(controls.filter(({ role, name }) => role?.value === 'generic' || !name?.value)).toEqual([]);
});

test('the buttons of a bar take a thumb, and a long label makes the title narrower', async () => {
  const { page } = await openGallery();
  // toJSON() makes a plain object of each box, which can be passed out of the page.
  const boxes = await page
    .locator('[data-hook^="app-bar-"]')
    .evaluateAll((buttons) => buttons.map((button) => button.getBoundingClientRect().toJSON()));
  expect(boxes.filter(({ width, height }) => width < 40 || height < 40)).toEqual([]);
  const title = (await page.getByText('Проверка резервной копии').boundingBox())!;
  const skip = (await page.getByText('Пропустить').boundingBox())!;
  expect(title.x + title.width).toBeLessThanOrEqual(skip.x);
});

test.each([
  ['FlexTemplate', '.template-wrapper'],
  ['MainPageTemplate', '.template-wrapper'],
  ['ClassicPageTemplate', '.page'],
  ['Info', '.page'],
  ['Dialog danger', '[role="dialog"]'],
  ['Sheet', '[role="dialog"]'],
])('in a wide window, %s keeps to a column', async (template, frame) => {
  const { page } = await openGallery(`${GALLERY}?template=${template}`);
  // A column of 600 in the middle of 1280 runs from 340 to 940, the limits below.
  await page.setViewportSize({ width: 1280, height: 700 });
  const ends = await page.locator(`${frame} :is(p, [role="button"])`).evaluateAll((elements) => {
    const boxes = elements.map((element) => element.getBoundingClientRect());
    // The limits are for the content, so what starts within the top 56 px is left out.
    return boxes.filter(({ top }) => top > 56).flatMap(({ left, right }) => [left, right]);
  });
  expect([Math.min(...ends) >= 340, Math.max(...ends) <= 940]).toEqual([true, true]);
});

test('on the smallest phones long numbers stay in one piece, and keep to their places', async () => {
  const { page } = await openGallery();
  // Of these, the frames around the table leave it 320.
  await page.setViewportSize({ width: 386, height: 568 });
  await hook(page, 'TradesTable').scrollIntoViewIfNeeded();
  for (const size of ['12345.678', '54321.678901'])
    await expect.poll(() => countLines(page, size)).toEqual([1]);
  await page.setViewportSize({ width: 320, height: 568 });
  const boxOf = async (exhibit: string, text: string) => {
    // Rows out of view are not drawn.
    await hook(page, exhibit).scrollIntoViewIfNeeded();
    return (await hook(page, exhibit).getByText(text, { exact: true }).boundingBox())!;
  };
  expect((await boxOf('AmountWithReference', '1.123456789123456789 ETH')).height).toBeLessThan(30);
  const volume = await boxOf('PairsTable', '1234567890123');
  // The change must begin to the right of where the volume ends, or the two would overlap.
  expect((await boxOf('PairsTable', '+214.75%')).x).toBeGreaterThanOrEqual(volume.x + volume.width);
  expect((await boxOf('TradesTable', '1234567.123456789012345678')).height).toBe(48);
  await page.goto(`${GALLERY}?template=AmountEditor`);
  // The number appears twice here, each time on one line.
  await expect.poll(() => countLines(page, '123456789012')).toEqual([1, 1]);
});

test('the keyboard alone presses, toggles and types', async () => {
  const { page } = await openGallery();
  const press = async (...keys: string[]) => {
    for (const key of keys) await page.keyboard.press(key);
  };
  await hook(page, 'chip').focus();
  // These two presses give "chip chip". Enter on the icon then adds "close", and the same event,
  // bubbling up, adds the last "chip".
  await press('Enter', 'Space');
  // On the close icon, whose press goes on to the chip.
  await press('Tab', 'Enter');
  expect(await hook(page, 'chip').innerText()).toBe('Pressed: chip chip close chip');

  await hook(page, 'switch').locator('input').focus();
  await press('Space');
  await page.getByText('The switch is on').waitFor();
  // The second Tab has to land on the checkbox. A native one reacts to Space but not to Enter, so
  // the component must handle that key itself.
  await press('Tab', 'Tab', 'Enter');
  expect(await hook(page, 'checkbox').locator('input').isChecked()).toBe(true);

  const field = hook(page, 'Normal').locator('input').first();
  await field.focus();
  // Selects the present text, so that the typing replaces it.
  await press('Control+A');
  await page.keyboard.type('12 words');
  expect(await field.inputValue()).toBe('12 words');

  // What only scrolls shows the focus too.
  const book = hook(page, 'OrderBookTable').getByRole('region');
  await book.focus();
  expect(await book.evaluate((element) => getComputedStyle(element).outlineStyle)).toBe('solid');
});

test('a horizontal swipe locks the card open and does not scroll the page', async () => {
  const { page } = await openGallery();
  const card = hook(page, 'swipe');
  await card.scrollIntoViewIfNeeded();
  const { x } = (await card.boundingBox())!;
  const before = await page.evaluate(() => scrollY);
  await swipe(card, -150, -140);
  // The card slides to its resting place, 100 px to the left of where it began, so its position is
  // polled.
  await expect.poll(async () => (await card.boundingBox())!.x - x).toBeCloseTo(-100, 0);
  expect(await page.evaluate(() => scrollY)).toBe(before);
});

test('a main page opens where it was left, and its end stays clear of the bottom bar', async () => {
  const { page } = await openGallery(`${GALLERY}?template=MainPageTemplate`);
  // Finds the scrolling element by its position, the first one in the wrapper that is not at 0.
  // This relies on the page opening scrolled; the check below allows less than 5 px either way
  // from 40.
  const scrolled = () =>
    page.evaluate(
      () =>
        [...document.querySelectorAll('.template-wrapper *')].find(({ scrollTop }) => scrollTop)!.scrollTop,
    );
  // A typeface that arrives late moves the texts by a pixel, and the browser scrolls along.
  expect(await scrolled()).toBeCloseTo(40, -1);
  // The wheel acts on what lies under the pointer, so that has to be over the content first.
  await page.mouse.move(100, 300);
  await page.mouse.wheel(0, 5000);
  const last = page.getByText('Last paragraph');
  const bar = (await hook(page, 'bottom-navigation').boundingBox())!;
  await expect
    .poll(async () => {
      // The bottom edge of the last text may touch the top of the bar but not pass it.
      const { y, height } = (await last.boundingBox())!;
      return y + height;
    })
    .toBeLessThanOrEqual(bar.y);
});

test.each([
  ['FlexTemplate', /by 10 px/],
  ['MainPageTemplate', /by (49|50) px/],
])('%s tells how far its content has scrolled', async (template, position) => {
  const { page } = await openGallery(`${GALLERY}?template=${template}`);
  await page.mouse.move(100, 300);
  // FlexTemplate starts at 0 and reports 10. MainPageTemplate opens at 40 and reports 50, or 49 if
  // the texts have moved by a pixel.
  await page.mouse.wheel(0, 10);
  await page.getByText(position).waitFor();
});

test('a component hears how far it has moved above the top of the screen', async () => {
  const { page } = await openGallery();
  const box = hook(page, 'position').locator('..');
  // Brings the top of the box to -70: if it stands at 500, the page scrolls by 570.
  await box.evaluate((element) => scrollBy(0, element.getBoundingClientRect().top + 70));
  await expect.poll(() => box.innerText()).toContain('stands 70 px above');
});

test('a failed request stays failed until one succeeds', async () => {
  const { page } = await openGallery();
  const answers = [];
  // The middle step matters most: a new request under way must not clear the earlier failure.
  for (const answer of ['Failed', 'Pending', 'Succeeded']) {
    await hook(page, 'useRequestError').getByText(answer, { exact: true }).click();
    answers.push(await hook(page, 'request').innerText());
  }
  expect(answers).toEqual([
    'The last answer was a failure.',
    'The last answer was a failure.',
    'No failure.',
  ]);
});

test('for who wants no motion, loaders stand still and ripples end at once', async () => {
  const page = await newPage();
  // Set before goto(), so that the page starts with the preference; openGallery() would load it
  // first.
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await page.goto(GALLERY);
  // Standing still must not mean invisible, so the measured part has to keep some width.
  expect(
    (await hook(page, 'Spinner').locator('div > div > div').first().boundingBox())!.width,
  ).toBeGreaterThan(16);
  await hook(page, 'ripple').click();
  await expect.poll(() => hook(page, 'ripple').locator('span').count()).toBe(0);
});
