/*
 * Builds complete SVG documents from fixed, counted and random shapes, one for each entry of the
 * exported record. A function such as `cat` returns bare markup, `draw` repeats a shape by index,
 * and `drawing` wraps the result in the shared filters and notes its size. Shapes are painted in
 * the order they are written, so later ones cover earlier ones. Everything is built once, when the
 * module loads; `listPictures` then merges the record with the shaders, and `makePicture` turns
 * its keys into file names.
 */
import { Random } from '../sandbox/data/random';

interface Drawing {
  size: [width: number, height: number];
  svg: string;
}

/** Lines that tremble a little, as if a hand had drawn them, on paper with a grain. */
const byHand = (tremble: number) => `
  <filter id="hand" x="-5%" y="-5%" width="110%" height="110%">
    <feTurbulence type="fractalNoise" baseFrequency="0.018" numOctaves="3" seed="4" result="noise"/>
    <feDisplacementMap in="SourceGraphic" in2="noise" scale="${tremble}" xChannelSelector="R" yChannelSelector="G"/>
  </filter>
  <filter id="paper" x="0" y="0" width="100%" height="100%">
    <feTurbulence type="fractalNoise" baseFrequency="0.7" numOctaves="2" seed="9"/>
    <feColorMatrix values="0 0 0 0 0.2  0 0 0 0 0.16  0 0 0 0 0.12  0 0 0 -0.55 0.32"/>
  </filter>`;

/**
 * The displacement moves a point by at most half of `tremble`, 3.5 units by default, so a
 * background has to overshoot the edges or bare strips would show; those of the large drawings
 * start at -20. The last rectangle only marks out an area: the paper filter ignores its colour and
 * makes brown specks from noise, with an alpha of 0.32 - 0.55 times that of the noise. `content`
 * may bring its own `defs`, but not with the ids `hand` or `paper`.
 */
function drawing(width: number, height: number, content: string, tremble = 7): Drawing {
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">
    <defs>${byHand(tremble)}</defs>
    <g filter="url(#hand)">${content}</g>
    <rect width="${width}" height="${height}" filter="url(#paper)" opacity="0.25"/>
  </svg>`;
  return { size: [width, height], svg };
}

/**
 * Calls `make` in rising order of index, which matters where it takes random numbers.
 */
const times = <T>(count: number, make: (index: number) => T): T[] =>
  Array.from({ length: count }, (_, index) => make(index));

/**
 * Joins with nothing between, because an array put straight into a template string would bring
 * commas into the markup.
 */
const draw = (count: number, make: (index: number) => string): string =>
  times(count, make).join('');

function cat(): string {
  const roofs = draw(9, (i) => {
    const x = 40 + i * 92;
    // The remainder scatters the heights without random numbers: roofs 0 to 3 start at 520, 453,
    // 516 and 449. The gable rises and falls by the same amount, so both walls end at the same
    // `top`, and a house is as wide as the step of `x`, 92, so they stand wall to wall.
    const top = 520 - ((i * 67) % 130);
    return `<path d="M${x} 760V${top}l46-${34 + ((i * 13) % 30)} 46 ${34 + ((i * 13) % 30)}V760z" fill="${['#b5526a', '#8f4763', '#c96a6a'][i % 3]}"/>
      <rect x="${x + 34}" y="${top + 40}" width="22" height="30" fill="#ffd98a" opacity="${i % 3 ? 0.9 : 0.2}"/>`;
  });
  return `
    <rect x="-20" y="-20" width="904" height="1120" fill="#efe3cf"/>
    <rect x="70" y="60" width="724" height="720" fill="#f6a58a"/>
    <rect x="70" y="60" width="724" height="330" fill="#f9c199"/>
    <circle cx="610" cy="330" r="88" fill="#fff0c9"/>
    <path d="M70 300q130-40 260 0t250-6 214 10v46H70z" fill="#fbd3ac" opacity="0.7"/>
    ${roofs}
    <g fill="none" stroke="#4a3a3f" stroke-width="26"><rect x="70" y="60" width="724" height="730"/><path d="M432 60v730" stroke-width="18"/></g>
    <rect x="20" y="790" width="824" height="54" rx="8" fill="#6a5158"/>
    <path d="M-20 844h904v260H-20z" fill="#7fa39a"/>
    ${draw(12, (i) => `<path d="M${i * 78} 844v260" stroke="#6d9188" stroke-width="5"/>`)}
    <path d="M318 794c-34-80-20-190 44-250-16-46-22-104-14-142l46 44c28-10 66-10 94 0l46-44c8 38 4 96-14 142 66 62 84 170 48 250z" fill="#2c2730"/>
    <path d="M556 780c70 20 96 90 70 170-12 40-44 46-52 30 10 2 26-8 26-40 0-54-32-90-84-104z" fill="#2c2730"/>
    <path d="M366 430l20 26M486 430l-20 26" stroke="#e58f86" stroke-width="9" stroke-linecap="round"/>
    <path d="M392 610q40 16 84 0M386 660q46 20 96 0M390 712q42 16 88 0" stroke="#443c49" stroke-width="8" fill="none" stroke-linecap="round"/>
    <path d="M140 792l14-96h92l14 96z" fill="#d0784f"/>
    ${draw(7, (i) => `<path d="M200 700q${(i - 3) * 26} -70 ${(i - 3) * 42} -${130 - Math.abs(i - 3) * 26}" stroke="#41704f" stroke-width="17" fill="none" stroke-linecap="round"/>`)}`;
}

function birds(): string {
  // Drawn around its own origin, so a `flip` of -1 mirrors the bird without moving it off `x`. The
  // legs end 84 below the origin: a bird at y 275 has its feet at 359, just past the wire, which
  // runs near 353 there. If a wire moves, the y of its birds must follow.
  const bird = (x: number, y: number, flip: number, body: string, breast: string) => `
    <g transform="translate(${x} ${y}) scale(${flip} 1)">
      <path d="M-52 10c-30 26-62 44-88 46 22-24 44-50 60-76z" fill="#3b3238"/>
      <path d="M-80-20c10-56 66-92 116-74 34 12 46 44 34 78-14 44-60 66-100 60-34-4-56-28-50-64z" fill="${body}"/>
      <path d="M-20 44c50 4 84-20 92-62 8 46-20 80-64 82-14 0-24-8-28-20z" fill="${breast}"/>
      <path d="M-74-8c34-10 70 4 84 32-36 14-70 2-84-32z" fill="#3b3238" opacity="0.85"/>
      <path d="M70-52l34 12-34 12z" fill="#d98a2b"/><circle cx="40" cy="-52" r="8" fill="#1d181b"/><circle cx="43" cy="-55" r="2.6" fill="#fff"/>
      <path d="M-6 58v26M16 58v26" stroke="#3b3238" stroke-width="6"/>
    </g>`;
  // Multiplying by 137 and 211 and taking remainders spreads the 70 streaks in the same way each
  // time; number 7 lands at 79 397.
  return `
    <rect x="-20" y="-20" width="904" height="1120" fill="#a9c8cf"/>
    <path d="M-20 760q200-60 440-20t460-30v390H-20z" fill="#8db3b4"/>
    <path d="M-20 880q260-50 480-10t430-30v260H-20z" fill="#6f9a98"/>
    <g fill="none" stroke="#3b3238" stroke-width="7"><path d="M-20 330q440 60 904-10"/><path d="M-20 640q440 70 904-16"/></g>
    ${bird(220, 275, 1, '#8a6a50', '#e6cfae')}${bird(420, 285, -1, '#7d5f48', '#ead7ba')}${bird(690, 270, -1, '#94745a', '#e2c8a4')}
    ${bird(330, 590, 1, '#7a5c46', '#e9d4b4')}${bird(600, 588, 1, '#8d6d53', '#e6cfae')}
    ${draw(70, (i) => `<path d="M${(i * 137) % 880} ${(i * 211) % 1080}l-9 34" stroke="#e9f3f3" stroke-width="4" opacity="0.55" stroke-linecap="round"/>`)}`;
}

function city(): string {
  // One generator feeds the whole picture, so the order of calls is part of it. The stars take
  // their numbers first, as the template is evaluated from left to right; one star more changes
  // all the buildings.
  const random = new Random(11);
  const row = (y: number, fill: string, light: string, chance: number) =>
    draw(8, (i) => {
      const width = 96 + random.below(46);
      const x = i * 112 - 30;
      const top = y - random.below(220);
      // Rows of windows are 52 apart, so a `top` of 620 leaves 460 and room for 8. Dividing the
      // width by 3.4 keeps the third column inside the wall: at width 96 it ends at 89.5. A dark
      // window takes a random number too, so `chance` does not alter how many are used.
      const windows = draw(Math.floor((1080 - top) / 52), (line) =>
        draw(3, (column) =>
          random.next() < chance
            ? `<rect x="${x + 16 + column * (width / 3.4)}" y="${top + 26 + line * 52}" width="17" height="25" fill="${light}"/>`
            : '',
        ),
      );
      return `<rect x="${x}" y="${top}" width="${width}" height="${1100 - top}" fill="${fill}"/>${windows}`;
    });
  // The rows go from far to near, each covering part of the one behind. The crescent is a pale
  // disc under a second one in the colour of the upper sky, so it has to stay above y 420, where
  // the sky changes colour.
  return `
    <rect x="-20" y="-20" width="904" height="1120" fill="#1d2547"/>
    <path d="M-20 420h904v300H-20z" fill="#2f3a68"/><path d="M-20 560h904v300H-20z" fill="#4c4a7c"/>
    <circle cx="650" cy="210" r="76" fill="#fdf0cf"/><circle cx="622" cy="194" r="70" fill="#1d2547"/>
    ${draw(46, () => `<circle cx="${random.below(864)}" cy="${random.below(480)}" r="${1.5 + random.next() * 3}" fill="#fdf0cf" opacity="${0.4 + random.next() / 2}"/>`)}
    ${row(620, '#343a68', '#f7c873', 0.22)}${row(790, '#262b52', '#ffdf9a', 0.3)}${row(960, '#171b38', '#ffe9b8', 0.34)}
    <rect x="386" y="826" width="74" height="92" fill="#ffd98a"/>
    <path d="M408 918c0-40 30-40 30 0z" fill="#171b38"/><circle cx="423" cy="872" r="12" fill="#171b38"/><path d="M423 826v92" stroke="#171b38" stroke-width="5"/>`;
}

function tiles(): string {
  // One corner and one petal of each kind are spelled out; quarter turns about 90 90, the middle
  // of the 180 cell, give the other three. The square stops 2 units short on each side, which
  // leaves a joint of 4 between tiles.
  const tile = (x: number, y: number) => `
    <g transform="translate(${x} ${y})">
      <rect x="2" y="2" width="176" height="176" fill="#f3ead8"/>
      ${draw(4, (i) => `<g transform="rotate(${i * 90} 90 90)"><path d="M0 0h64a64 64 0 0 1-64 64z" fill="#1f5673"/><path d="M0 0h38a38 38 0 0 1-38 38z" fill="#e0a13a"/><path d="M90 90c-10-30-10-54 0-82 10 28 10 52 0 82z" fill="#c4503b"/></g>`)}
      ${draw(4, (i) => `<path transform="rotate(${45 + i * 90} 90 90)" d="M90 90c-16-18-18-40 0-62 18 22 16 44 0 62z" fill="#3c8a86"/>`)}
      <circle cx="90" cy="90" r="13" fill="#f3ead8"/><circle cx="90" cy="90" r="7" fill="#1f5673"/>
    </g>`;
  // Index 7 is column 2 of row 1, so its tile goes to 360 180.
  return `<rect x="-20" y="-20" width="940" height="940" fill="#cfc2a8"/>${draw(25, (i) => tile((i % 5) * 180, Math.floor(i / 5) * 180))}
    <path d="M560 900l60-190 46-70 28-120" stroke="#7d705c" stroke-width="5" fill="none" opacity="0.7"/>
    <path d="M-20 640c140 30 240 130 260 280H-20z" fill="#3a3029"/><path d="M60 760c50 30 84 80 96 150" stroke="#efe6d4" stroke-width="9" stroke-dasharray="26 20" fill="none"/>`;
}

function bicycle(): string {
  // The centre height 560 is fixed here and the frame ends at 290 560 and 790 560, so wheels and
  // frame have to move together. The spokes stand 20 degrees apart and are 152 long, just enough
  // to touch the inner ring, whose stroke begins at 151.5.
  const wheel = (x: number) => `
    <circle cx="${x}" cy="560" r="170" fill="none" stroke="#2c2a2b" stroke-width="15"/>
    <circle cx="${x}" cy="560" r="155" fill="none" stroke="#cfc6b8" stroke-width="7"/>
    ${draw(18, (i) => {
      const a = (i / 18) * Math.PI * 2;
      return `<path d="M${x} 560L${x + Math.cos(a) * 152} ${560 + Math.sin(a) * 152}" stroke="#8e877c" stroke-width="2.4"/>`;
    })}
    <circle cx="${x}" cy="560" r="14" fill="#5b554e"/>`;
  return `
    <rect x="-20" y="-20" width="1120" height="904" fill="#e8b36a"/>
    <path d="M-20-20h620L250 884H-20z" fill="#f0c37f"/>
    <rect x="-20" y="700" width="1120" height="184" fill="#a8785a"/>
    ${draw(7, (i) => `<path d="M${i * 180 - 40} 700l-40 184" stroke="#94664b" stroke-width="6"/>`)}
    <ellipse cx="540" cy="742" rx="440" ry="20" fill="#7a5440" opacity="0.6"/>
    <rect x="760" y="80" width="210" height="260" fill="#7a4a3a"/><rect x="776" y="96" width="178" height="228" fill="#bcd8d6"/><path d="M865 96v228M776 210h178" stroke="#7a4a3a" stroke-width="12"/>
    ${wheel(290)}${wheel(790)}
    <g fill="none" stroke="#3f7a5c" stroke-width="21" stroke-linecap="round" stroke-linejoin="round">
      <path d="M290 560l240 10-90-270M530 570l170-250M440 320l262 0M290 560l150-240M790 560l-96-280"/></g>
    <path d="M680 228l18 60M640 214q50-14 104 20 20 16 4 34" stroke="#cfc6b8" stroke-width="13" fill="none" stroke-linecap="round"/>
    <path d="M376 276q64-22 130 2-12 26-70 24-44 0-60-26z" fill="#5a3426"/>
    <circle cx="530" cy="570" r="40" fill="none" stroke="#5b554e" stroke-width="12"/><path d="M530 570l44 70M556 646h40" stroke="#5b554e" stroke-width="13" stroke-linecap="round"/>
    <path d="M716 292h120l-16 92H736z" fill="#c9965a"/>${draw(5, (i) => `<path d="M${738 + i * 21} 294l${6 - i * 2} 88" stroke="#9c6d3b" stroke-width="5"/>`)}
    <path d="M718 322h112" stroke="#9c6d3b" stroke-width="6"/>
    ${draw(5, (i) => `<circle cx="${738 + i * 22}" cy="${276 - (i % 2) * 20}" r="19" fill="${['#d9564a', '#f2e6c9', '#e9963e'][i % 3]}"/>`)}
    <circle cx="664" cy="330" r="19" fill="#f5e6b0" stroke="#5b554e" stroke-width="7"/>`;
}

function poster(): string {
  // `textLength` fits the title to 720 units, so it spans 72 to 792 whichever font the machine
  // has; the other lines are as wide as their font makes them.
  return `
    <rect x="-20" y="-20" width="904" height="1120" fill="#f2c14e"/>
    <circle cx="432" cy="560" r="300" fill="#f7e3b0"/>
    <path d="M252 470h300v170a120 120 0 0 1-120 120h-60a120 120 0 0 1-120-120z" fill="#d1495b"/>
    <path d="M552 510h46a56 56 0 0 1 0 112h-46" fill="none" stroke="#d1495b" stroke-width="30"/>
    <path d="M350 470l28 64-40 44 34 60-22 60" fill="none" stroke="#f7e3b0" stroke-width="11"/>
    <g transform="rotate(-38 470 520)"><rect x="452" y="360" width="42" height="330" rx="20" fill="#27415c"/><path d="M420 320a54 54 0 0 1 34-50v60l19 16 19-16v-60a54 54 0 0 1-8 102h-22a54 54 0 0 1-42-52z" fill="#27415c"/></g>
    ${draw(3, (i) => `<path d="M${330 + i * 62} 440q-22-32 0-62t0-62" fill="none" stroke="#27415c" stroke-width="11" stroke-linecap="round"/>`)}
    <g font-family="URW Gothic, sans-serif" fill="#27415c" text-anchor="middle">
      <text x="432" y="150" font-size="122" font-weight="600" textLength="720">REPAIR CAFÉ</text>
      <text x="432" y="218" font-size="46">northside · every saturday · 10–16</text>
      <text x="432" y="948" font-size="60" font-weight="600">Bring it broken.</text>
      <text x="432" y="1016" font-size="36">Toasters, zips, bicycles, accordions. Cake.</text>
    </g>`;
}

function chart(): string {
  // One reading for each hour from 0 to 12. The dip to 112 at hour 4 lies near 410 572, right
  // under the cat, which is placed by hand and does not follow the numbers.
  const heights = [100, 104, 118, 139, 112, 158, 181, 204, 226, 240, 246, 248, 243];
  // A height of 90 lies on the base line at y 640 and each unit counts 3.1, so 100 gives 609 and
  // 248 gives 150.2.
  const points = heights.map(
    (height, hour) => [130 + hour * 70, 640 - (height - 90) * 3.1] as const,
  );
  // The points serve twice, closed down to the base line as a fill and open as the curve. The 970
  // in the fill is the x of hour 12, 130 + 12 * 70, so another reading needs a new number there.
  return `
    <rect x="-20" y="-20" width="1120" height="760" fill="#fbf7ec"/>
    ${draw(15, (i) => `<path d="M-20 ${60 + i * 45}h1120" stroke="#cfe0ea" stroke-width="3"/>`)}
    ${draw(24, (i) => `<path d="M${40 + i * 45} -20v760" stroke="#e3edf3" stroke-width="2"/>`)}
    <path d="M130 70v572h890" fill="none" stroke="#39424e" stroke-width="8" stroke-linecap="round"/>
    <path d="M${points.map((point) => point.join(' ')).join('L')}L970 640H130z" fill="#f2b56b" opacity="0.3"/>
    <path d="M${points.map((point) => point.join(' ')).join('L')}" fill="none" stroke="#d9622b" stroke-width="11" stroke-linejoin="round"/>
    ${points.map(([x, y]) => `<circle cx="${x}" cy="${y}" r="11" fill="#fbf7ec" stroke="#d9622b" stroke-width="7"/>`).join('')}
    <g font-family="Z003, cursive" fill="#39424e" font-size="46">
      <text x="190" y="66" font-size="64">How our dough grew</text>
      <text x="890" y="620" font-size="38">hours</text><text transform="translate(94 430) rotate(-90)">how high</text>
      ${heights.map((_, hour) => (hour % 2 ? '' : `<text x="${118 + hour * 70}" y="682" font-size="34">${hour}</text>`)).join('')}
      <text x="450" y="606" fill="#7a4fa3">the cat sat on it</text>
    </g>
    <g transform="translate(356 480)" fill="#39424e"><path d="M0 66c-8-34 4-50 20-56l-2-26 16 14h18l16-14-2 26c18 8 26 26 18 56z"/><path d="M82 60q34-4 28-40" fill="none" stroke="#39424e" stroke-width="9" stroke-linecap="round"/></g>`;
}

/** One stitch is a "v"; the motif is counted out on a grid like in a pattern book. */
function knit(): string {
  const star = [
    '....#....',
    '.#..#..#.',
    '..#.#.#..',
    '...###...',
    '#########',
    '...###...',
    '..#.#.#..',
    '.#..#..#.',
    '....#....',
  ];
  const colors = ['#24415e', '#f1e4cc', '#c65b3f', '#e3a94a'];
  // Gives an index into `colors`. The pattern repeats every 18 rows: 0 and 10 are plain, 1 to 9
  // hold the star, 11 and 17 alternate, 12 to 16 form a lattice. Rows 11 and 17 must be tested
  // before the lattice, since 17 would pass `line > 11` as well.
  const at = (x: number, y: number): number => {
    const line = y % 18;
    if (line === 0 || line === 10) return 2;
    if (line === 11 || line === 17) return (x + y) % 2 ? 3 : 0;
    // Two sets of diagonals cross: row 12 marks columns 0, 4, 8, row 13 the odd ones, row 14
    // columns 2, 6, 10, and then it runs back. Adding 40, a multiple of 4, keeps the number
    // positive without changing the test.
    if (line > 11) return (x + line) % 4 === 0 || (x - line + 40) % 4 === 0 ? 1 : 0;
    // Column 9 of each ten lies past the nine characters of the motif, so it gets the ground
    // colour and parts neighbouring stars.
    return star[line - 1]?.[x % 10] === '#' ? 1 : 0;
  };
  const stitch = (x: number, y: number) => {
    // A stitch is 26 wide in a cell of 30, so the background shows between columns. It is 33 high
    // with rows only 25 apart, so its tip hangs into the notch of the stitch below.
    const [left, top] = [x * 30, y * 25 - 8];
    return `<path d="M${left + 2} ${top}q1 22 13 33q12-11 13-33q-8 3-13 15q-5-12-13-15z" fill="${colors[at(x, y)] ?? ''}"/>`;
  };
  return `<rect x="-20" y="-20" width="940" height="940" fill="#182c40"/>${draw(37, (y) => draw(31, (x) => stitch(x, y)))}`;
}

function map(): string {
  const random = new Random(5);
  // Kept as a string because it is stroked twice, wide and then narrow; a second `draw` would take
  // new random numbers and the two would no longer lie on each other. Odd indexes run across, even
  // ones down.
  const streets = draw(26, (i) =>
    i % 2
      ? `<path d="M-20 ${40 + i * 50}q300 ${random.below(80) - 40} 520 ${random.below(60) - 30}t500 ${random.below(80) - 40}"/>`
      : `<path d="M${20 + i * 39} -20q${random.below(70) - 35} 420 ${random.below(50) - 25} 700t${random.below(60) - 30} 560"/>`,
  );
  // A `kind` of 0.5 gives a blue dot of radius 8; above 0.8 it is yellow and larger, up to 0.4
  // red. The legend repeats these colours by hand and has to change with them.
  const benches = draw(150, () => {
    const [x, y] = [random.below(960), 120 + random.below(1080)];
    const kind = random.next();
    return `<circle cx="${x}" cy="${y}" r="${kind > 0.8 ? 11 : 8}" fill="${kind > 0.8 ? '#f2b705' : kind > 0.4 ? '#2f6fb2' : '#d3553f'}" stroke="#fff" stroke-width="3"/>`;
  });
  // The river is one path stroked at 74 and then 52, which leaves a darker edge on both sides. The
  // four short strokes must follow it, or the water would cover them.
  return `
    <rect x="-20" y="-20" width="1012" height="1255" fill="#f4eee1"/>
    <path d="M120 250q160-60 240 60t-60 220-220 20-20-290z" fill="#b9d3a0"/><path d="M600 820q180-40 250 70t-90 190-230-40 30-210z" fill="#b9d3a0"/><path d="M640 180h170v130H640z" fill="#c9deb2"/>
    <g fill="none" stroke="#fff" stroke-width="17">${streets}</g>
    <g fill="none" stroke="#e2d7c1" stroke-width="5">${streets}</g>
    <path d="M-20 700q210-90 390 10t300-30 340 40" fill="none" stroke="#8fc1dc" stroke-width="74"/>
    <path d="M-20 700q210-90 390 10t300-30 340 40" fill="none" stroke="#a9d2e8" stroke-width="52"/>
    ${draw(4, (i) => `<path d="M${140 + i * 220} 620v130" stroke="#f4eee1" stroke-width="24"/>`)}
    ${benches}
    <circle cx="520" cy="460" r="30" fill="#d3553f" stroke="#fff" stroke-width="7"/>
    <rect x="-20" y="-20" width="1012" height="118" fill="#24405a"/>
    <g font-family="URW Gothic, sans-serif" fill="#f4eee1"><text x="40" y="70" font-size="54" font-weight="600">Where you can sit down</text></g>
    <rect x="36" y="1058" width="390" height="128" rx="12" fill="#fffaf0" opacity="0.94"/>
    <g font-family="URW Gothic, sans-serif" font-size="27" fill="#24405a">
      <circle cx="68" cy="1092" r="10" fill="#2f6fb2"/><text x="92" y="1101">in the shade at noon</text>
      <circle cx="68" cy="1126" r="10" fill="#f2b705"/><text x="92" y="1135">with a view</text>
      <circle cx="68" cy="1160" r="10" fill="#d3553f"/><text x="92" y="1169">dominoes, opinions</text></g>`;
}

function figure(): string {
  // The broad, faint strokes come first so that the thin lines stay on top.
  return `
    <rect x="-20" y="-20" width="904" height="1120" fill="#e6d9c3"/>
    <path d="M150 880q280-90 620-20l40 240H100z" fill="#cbb795"/>
    <g fill="none" stroke="#2b2523" stroke-linecap="round" stroke-linejoin="round">
      <g stroke="#a2543c" stroke-width="40" opacity="0.35"><path d="M400 360q-60 160 10 280t-70 230M500 420q60 120 40 230"/></g>
      <path stroke-width="13" d="M452 150c-54-4-84 40-74 92 6 34 26 56 54 62M452 150c54 0 80 44 66 96-6 26-20 44-40 54M436 300c0 40-20 58-70 74-50 14-74 50-78 110-4 70 26 120 60 160M476 298c2 40 26 56 74 72 48 16 68 54 68 108 0 70-30 110-66 160"/>
      <path stroke-width="11" d="M348 644c-50 60-84 130-72 190 12 46 90 60 176 56 88 4 164-14 176-60 8-60-26-130-76-192M452 380c-8 120-6 240 0 350M452 730c-4 60-4 110 0 158"/>
      <path stroke-width="7" d="M360 430c20 26 40 36 66 36M546 428c-18 26-38 38-64 38M392 590c14 14 28 20 44 20M512 588c-12 14-26 22-42 22M392 176c34 22 84 22 122 0M400 214c34 18 74 18 106 0"/>
    </g>`;
}

/**
 * A `tremble` of 0 leaves the lines where they are, though the paper grain stays. The size is that
 * of the traced faces.
 */
const badge = (content: string): Drawing => drawing(320, 320, content, 0);

/**
 * The markup uses absolute numbers, so a size here cannot change without redrawing the content.
 * `listPictures` spreads this record last, so a key that equals the name of a landscape, still
 * life or face replaces that picture.
 */
export const drawings: Record<string, Drawing> = {
  cat: drawing(864, 1080, cat()),
  birds: drawing(864, 1080, birds()),
  city: drawing(864, 1080, city()),
  tiles: drawing(900, 900, tiles(), 5),
  bicycle: drawing(1080, 864, bicycle()),
  poster: drawing(864, 1080, poster(), 3),
  chart: drawing(1080, 720, chart(), 5),
  knit: drawing(900, 900, knit(), 3),
  map: drawing(972, 1215, map(), 4),
  figure: drawing(864, 1080, figure(), 12),
  'face-repaircafe': badge(`
    <rect width="320" height="320" fill="#f2c14e"/>
    <path d="M82 118h126v72a50 50 0 0 1-50 50h-26a50 50 0 0 1-50-50z" fill="#d1495b"/>
    <path d="M208 136h18a24 24 0 0 1 0 48h-18" fill="none" stroke="#d1495b" stroke-width="14"/>
    <path d="M122 118l14 28-18 20 16 26" fill="none" stroke="#f2c14e" stroke-width="7"/>
    <path d="M118 96q-10-16 0-30M146 96q-10-16 0-30M174 96q-10-16 0-30" fill="none" stroke="#27415c" stroke-width="7" stroke-linecap="round"/>`),
  'face-velms': badge(`
    <defs><linearGradient id="sky" x2="1" y2="1"><stop stop-color="#1b85d6"/><stop offset="1" stop-color="#0b3d78"/></linearGradient></defs>
    <rect width="320" height="320" fill="url(#sky)"/>
    <path d="M78 96l82 138 82-138" fill="none" stroke="#fff" stroke-width="40" stroke-linecap="round" stroke-linejoin="round"/>
    <circle cx="160" cy="98" r="20" fill="#ffd048"/>`),
};
