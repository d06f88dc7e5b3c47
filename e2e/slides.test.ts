/*
 * Drives the gallery page in a browser and checks how its carousels, banners, rows, tabs and
 * bottom bar answer swipes, clicks and keys. Each test loads a page of its own through
 * openGallery, which returns a lookup by data-hook. Outcomes are read from rendered text, styles
 * and geometry, and are polled wherever motion may still be under way.
 */
import type { Locator } from 'playwright-core';
import { expect, test } from 'vitest';
import { openBrowser, PAGES, swipe } from './browser';

const { newPage } = openBrowser();

async function openGallery(template = '') {
  const page = await newPage();
  await page.goto(`${PAGES}/gallery.html${template}`);
  return (name: string) => page.locator(`[data-hook="${name}"]`).first();
}

/** The texts of the slides that are to be seen, in part or in full, from left to right. */
const seen = (carousel: Locator) =>
  carousel.evaluate((box) => {
    // A slide counts only if more than one pixel of it is inside the box: with a box from 0 to
    // 300, a slide ending at 1 is left out and one ending at 2 is kept. Sorting by position makes
    // the result independent of the order in the DOM.
    const { left, right } = box.getBoundingClientRect();
    return [...box.querySelectorAll<HTMLElement>('[style*="translateX"]')]
      .map((slide) => ({ place: slide.getBoundingClientRect(), text: slide.textContent.trim().slice(0, 8) }))
      .filter(({ place }) => place.right > left + 1 && place.left < right - 1)
      .sort((first, second) => first.place.left - second.place.left)
      .map(({ text }) => text);
  });

test('a carousel tells its owner what the user brings, and nothing else', async () => {
  const hook = await openGallery();
  const exhibit = hook('Carousel');
  const carousel = exhibit.locator('[data-hook="carousel"]');
  await swipe(carousel, -120);
  await expect.poll(() => hook('carousel-reports').innerText()).toBe('Brought by the user: 1');
  await swipe(carousel, 40);
  await swipe(carousel, 30, -200);
  await exhibit.getByText('Two further').click();
  await expect.poll(() => seen(carousel)).toEqual(['First', 'Second']);
  await exhibit.getByLabel('Next').click();
  // The text collects the reports, so two entries prove that the short swipe, the mostly vertical
  // one and the "Two further" button added none.
  await expect.poll(() => hook('carousel-reports').innerText()).toBe('Brought by the user: 1 1');
});

test('two banners go round, each with the other one on both sides', async () => {
  const banners = (await openGallery())('two-banners');
  await expect.poll(() => seen(banners)).toEqual(['Verify y', 'The sale', 'Verify y']);
  await swipe(banners, 150);
  await expect.poll(() => seen(banners)).toEqual(['The sale', 'Verify y', 'The sale']);
  await swipe(banners, 150);
  await expect.poll(() => seen(banners)).toEqual(['Verify y', 'The sale', 'Verify y']);
});

test('a banner takes colours from its record, and nothing that only pretends to be one', async () => {
  const hook = await openGallery();
  const digit = hook('banners').locator(':text("Long over") >> xpath=../.. >> [style*="gradient"]').first();
  expect(await digit.evaluate((tile) => getComputedStyle(tile).backgroundImage)).toBe(
    'linear-gradient(rgb(255, 99, 71), rgb(69, 120, 187))',
  );
});

test('a row opens when it is swiped, not when the list scrolls', async () => {
  const row = (await openGallery())('row');
  const left = () =>
    row
      .locator('> div')
      .first()
      .evaluate((content) => content.getBoundingClientRect().left);
  const closed = await left();
  await swipe(row, 15, -100);
  await expect.poll(left).toBe(closed);
  // The content snaps to 100 pixels although the finger moved only 60.
  await swipe(row, -60);
  await expect.poll(left).toBe(closed - 100);
  // Playwright clicks only what is visible and not covered, so this also shows that the open row
  // lays its button bare.
  await row.getByRole('button').click();
  await swipe(row, 60);
  await expect.poll(left).toBe(closed);
});

test('the cursor lies under the tab that was pressed', async () => {
  const tabs = (await openGallery())('tabs');
  await tabs.getByText('Trades').click();
  // Rounding keeps fractions of a pixel from failing the comparison.
  const spanOf = async (element: Locator) => {
    const { x, width } = (await element.boundingBox())!;
    return [Math.round(x), Math.round(width)];
  };
  const tab = await spanOf(tabs.locator('[data-hook="tabs"]').nth(1));
  await expect.poll(() => spanOf(tabs.locator('[style*="translateX"]'))).toEqual(tab);
});

test('the bottom bar leads to its pages, and makes room for the keyboard', async () => {
  const hook = await openGallery('?template=MainPageTemplate');
  const bar = hook('bottom-navigation');
  expect(await bar.innerText()).toBe('');
  await hook('bottom-navigation-contacts').press('Enter');
  await expect.poll(() => bar.innerText()).toBe('Address Book');
  await bar.page().evaluate(() => dispatchEvent(new Event('keyboardWillShow')));
  // A count of zero means that the bar has left the DOM and is not merely hidden.
  await expect.poll(() => bar.count()).toBe(0);
});
