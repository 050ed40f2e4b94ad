/*
 * Turns an entry of the picture table into the text of an SVG file. draw() chooses a function by
 * the kind of picture; most of these take shapes from Phosphor files, place them with at() and
 * wrap the result with svg(). Colours are looked up by name in tokens.css, which is read once when
 * the module loads, so a change there needs a new run. A name that is missing stops the work with
 * an error instead of giving a wrong picture.
 */
import { readFileSync } from 'node:fs';
import { LETTERS } from './letters.ts';
import type { Picture } from './picture.ts';

/**
 * A line such as "--qno-green-soft: value;" gives the key "green-soft". The pattern needs one
 * space after the colon, and if a name is declared twice, the later value wins.
 */
const tokens = new Map(
  Array.from(
    readFileSync(new URL('../../src/styles/tokens.css', import.meta.url), 'utf8').matchAll(/--qno-([\w-]+): ([^;]+);/g),
    ([, name, value]) => [name, value],
  ),
);

function colourOf(token: string): string {
  const colour = tokens.get(token);
  if (!colour) throw new Error(`tokens.css has no colour "${token}"`);
  return colour;
}

/** Content of a Phosphor icon, in a square of 256 x 256. */
function glyph(icon: string, weight: string): string {
  // Phosphor leaves the weight out of the file name only for regular: "house" is
  // regular/house.svg, but "x" in bold is bold/x-bold.svg.
  const name = weight === 'regular' ? icon : `${icon}-${weight}`;
  const file = new URL(`../../node_modules/@phosphor-icons/core/assets/${weight}/${name}.svg`, import.meta.url);
  // Only the outer svg tags go, so the shapes can stand in a group that sets their size and
  // colour.
  return readFileSync(file, 'utf8').replace(/^<svg[^>]*>|<\/svg>\s*$/g, '');
}

/**
 * The grid is the coordinate system of the content. By default one unit is one pixel; with "256
 * 256" a whole Phosphor icon fits a smaller picture without a transform.
 */
const svg = (width: number, height: number, content: string, grid = `${width} ${height}`) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${grid}">${content}</svg>\n`;

/**
 * Each flag fills a square of 24 x 24 and flag() cuts it round. The stars are dashes of length 0:
 * the round line ends turn each into a dot, 3.2 units from the next.
 */
const FLAGS = {
  peru: '<path fill="#d91023" d="M0 0h24v24H0z"/><path fill="#fff" d="M8 0h8v24H8z"/>',
  usa:
    '<path fill="#fff" d="M0 0h24v24H0z"/>' +
    '<path stroke="#b22234" stroke-width="2" d="M0 1h24M0 5h24M0 9h24M0 13h24M0 17h24M0 21h24"/>' +
    '<path fill="#3c3b6e" d="M0 0h13v12H0z"/>' +
    '<path stroke="#fff" stroke-width="1.6" stroke-linecap="round" stroke-dasharray="0 3.2" d="M4 4h8M4 8h8"/>',
};

function flag(country: keyof typeof FLAGS): string {
  return svg(
    24,
    24,
    `<clipPath id="c"><circle cx="12" cy="12" r="12"/></clipPath><g clip-path="url(#c)">${FLAGS[country]}</g>` +
      '<circle cx="12" cy="12" r="11.5" fill="none" stroke="#1b2a34" stroke-opacity=".12"/>',
  );
}

/**
 * Built when the module loads, so a missing "green" or "green-ring" already fails at the import.
 */
const MARK =
  `<rect width="28" height="28" rx="7.5" fill="${colourOf('green')}"/>` +
  '<circle cx="13.2" cy="13.3" r="6.6" fill="none" stroke="#fff" stroke-width="2.9"/>' +
  `<path d="m16.6 16.7 5.2 5.2" stroke="${colourOf('green-ring')}" stroke-width="2.5" stroke-linecap="round"/>`;

function logo(words: boolean): string {
  if (!words) return svg(28, 28, MARK);
  return svg(
    186,
    28,
    `${MARK}<path fill="${colourOf('ink')}" d="${LETTERS.quenora}"/><path fill="${colourOf('ink-2')}" d="${LETTERS.empresas}"/>`,
  );
}

/**
 * A name longer than 6 characters gets the smaller type: "Scotia" has 13, "Pichincha" 10. This is
 * real text and needs the Figtree font where it is drawn. The name enters the markup unchanged, so
 * it can't contain "&" or "<".
 */
const plate = (name: string) =>
  svg(
    56,
    32,
    `<rect x=".5" y=".5" width="55" height="31" rx="6" fill="#fff" stroke="${colourOf('grey-2')}"/>` +
      `<text x="28" y="16" fill="${colourOf('ink')}" text-anchor="middle" dominant-baseline="central"` +
      ` font-family="Figtree" font-weight="700" font-size="${name.length > 6 ? 10 : 13}">${name}</text>`,
  );

/**
 * The size is a factor, not a length: 24 / 256 makes a Phosphor icon 24 wide. The move comes
 * before the scaling, so x and y stay in units of the picture.
 */
const at = (x: number, y: number, size: number, content: string) =>
  `<g transform="translate(${x} ${y}) scale(${size})">${content}</g>`;

/** Soles above, dollars below, and an arrow from each to the other. */
const exchange = () =>
  at(8, 8.5, 0.15, `<path d="${LETTERS.soles}"/>`) +
  at(27.5, 25, 0.15, `<path d="${LETTERS.dollar}"/>`) +
  at(24, 7, 14 / 256, glyph('arrow-bend-right-down', 'bold')) +
  at(7, 23, 14 / 256, glyph('arrow-bend-left-up', 'bold'));

/**
 * The icon on the screen is 64 wide and starts at 108, which puts its middle at 140, the middle of
 * the picture.
 */
function phone([left, screen, right]: readonly [string, string, string]): string {
  const bar = (x: number, y: number, width: number) =>
    `<rect x="${x}" y="${y}" width="${width}" height="8" rx="4" fill="${colourOf('green-soft')}"/>`;
  // Here x and y are the centre of the disc; the icon of 32 starts 16 before it in both
  // directions.
  const small = (x: number, y: number, icon: string) =>
    `<circle cx="${x}" cy="${y}" r="30" fill="#fff" stroke="${colourOf('line')}" stroke-width="2"/>` +
    `<g fill="${colourOf('green')}">${at(x - 16, y - 16, 32 / 256, glyph(icon, 'duotone'))}</g>`;
  return svg(
    280,
    240,
    `<circle cx="140" cy="120" r="112" fill="${colourOf('green-soft')}"/>` +
      `<rect x="84" y="22" width="112" height="196" rx="20" fill="#fff" stroke="${colourOf('ink')}" stroke-width="4"/>` +
      `<path d="M128 34h24" stroke="${colourOf('ink')}" stroke-width="4" stroke-linecap="round"/>` +
      `<g fill="${colourOf('green')}">${at(108, 62, 64 / 256, glyph(screen, 'duotone'))}</g>` +
      bar(108, 146, 64) +
      bar(108, 164, 44) +
      `<rect x="104" y="184" width="72" height="16" rx="8" fill="${colourOf('green')}"/>` +
      small(48, 84, left) +
      small(232, 152, right),
  );
}

function onGround({ kind, icon, colour, ground, width, height }: Extract<Picture, { ground: string }>): string {
  const under =
    kind === 'circle'
      ? `<circle cx="${width / 2}" cy="${height / 2}" r="${width / 2}" fill="${colourOf(ground)}"/>`
      : `<rect width="${width}" height="${height}" rx="11" fill="${colourOf(ground)}"/>`;
  // In a text the icon is larger than in a control.
  const size = height < 80 ? 24 : 48;
  // Centres the icon: on 72 x 48 it is 24 wide and starts at 24, 12. The exchange picture ignores
  // this size, since its positions are fixed for a ground of 44 x 44.
  const over = icon ? at((width - size) / 2, (height - size) / 2, size / 256, glyph(icon, 'duotone')) : exchange();
  return svg(width, height, `${under}<g fill="${colourOf(colour)}">${over}</g>`);
}

/** A white disc with an icon. */
const badge = (x: number, y: number, icon: string) =>
  at(x, y, 1, `<circle cx="24" cy="24" r="24" fill="#fff"/>${at(11, 11, 26 / 256, glyph(icon, 'duotone'))}`);

/**
 * The first of the two small icons goes to the upper right and the second to the lower left. The
 * discs set their own white, so the green of the group reaches only the icons on them.
 */
const scene = ({ icon, beside: [right, left] }: Extract<Picture, { kind: 'scene' }>) =>
  svg(
    200,
    200,
    '<g fill="#fff"><circle cx="100" cy="100" r="100" fill-opacity=".08"/>' +
      `<circle cx="100" cy="100" r="76" fill-opacity=".1"/>${at(44, 44, 112 / 256, glyph(icon, 'duotone'))}</g>` +
      `<g fill="${colourOf('green')}">${badge(146, 26, right)}${badge(4, 122, left)}</g>`,
  );

/** Confetti, more at the top and none behind the text. The positions are calculated, so every build is the same. */
function confetti(): string {
  const colours = ['green', 'green-ring', 'green-strong', 'caution', 'watermelon'].map(colourOf);
  const pieces = Array.from({ length: 64 }, (_, index) => {
    // 239 and 390 have no common factor, so all 64 pieces get a different x: 0, 239, 88 and so on.
    // The power 1.5 crowds them at the top: piece 16, a quarter of the way, is only at y = 15, and
    // the last one at 86.
    const [x, y] = [(index * 239) % 390, Math.round(4 + 84 * (index / 64) ** 1.5)];
    const look = `width="${5 + (index % 3) * 2}" height="5" rx="1.5" fill="${colours[index % colours.length]}"`;
    // The piece turns about its own corner because the move stands before the rotation.
    return `<rect ${look} transform="translate(${x} ${y}) rotate(${(index * 47) % 180})"/>`;
  });
  return svg(390, 96, pieces.join(''));
}

function alone({ icon, weight, colour }: Extract<Picture, { kind: 'icon' }>): string {
  // currentColor takes the colour of the text only where the SVG is part of the page, not in an
  // img element.
  const fill = colour ? colourOf(colour) : 'currentColor';
  return svg(24, 24, `<g fill="${fill}">${glyph(icon, weight)}</g>`, '256 256');
}

/** The picture as SVG text. */
export function draw(picture: Picture): string {
  // Tiles and circles share the default branch. A new kind without a case would land there too,
  // and the type checker objects unless it has the fields of a ground.
  switch (picture.kind) {
    case 'phone':
      return phone(picture.icons);
    case 'confetti':
      return confetti();
    case 'flag':
      return flag(picture.country);
    case 'logo':
      return logo(picture.words);
    case 'plate':
      return plate(picture.name);
    case 'icon':
      return alone(picture);
    case 'scene':
      return scene(picture);
    default:
      return onGround(picture);
  }
}
