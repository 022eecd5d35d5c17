/**
 * Creates QR codes (ISO/IEC 18004) of versions 1 to 10, with bytes at error correction level M. Coordinates are column,
 * then row.
 */

export const VERSIONE_MAX = 10;
/** The width of the light border that readers need around the code, in modules. */
export const MARGINE_QR = 4;

/** The number of error correction codewords per block, and of blocks, for each version from 1. */
const ECC_PER_BLOCCO = [10, 16, 26, 18, 24, 16, 18, 22, 22, 26];
/**
 * Version 10 reads index 9 of both tables: 5 blocks with 26 correction codewords each, 130 in all.
 */
const NUMERO_BLOCCHI = [1, 1, 1, 2, 2, 4, 4, 4, 5, 5];

/** Returns the dark modules of the code, by row and column. The text may have up to 213 bytes. */
export function codificaQr(testo: string): boolean[][] {
  const bytes = new TextEncoder().encode(testo);
  // Throws before anything is drawn if the bytes don't fit the largest version.
  const versione = smallestVersion(bytes.length);
  const codewords = interleaveQrBlocks(encodeQrDataCodewords(bytes, versione), versione);
  const candidates = MASCHERE.map((_, maschera) => {
    // Each mask is tried on a matrix of its own, and the order of calls matters. The function
    // patterns come first, because they mark the modules that data and mask must skip. The format
    // comes after the mask and before the rating, which covers it too.
    const matrice = new QrMatrice(versione);
    matrice.disegnaFunzioni();
    matrice.disegnaCodeword(codewords);
    matrice.applicaMaschera(maschera);
    matrice.disegnaFormato(maschera);
    return { moduli: matrice.moduli, penalita: matrice.penalita() };
  });
  // If penalties are equal, the lower mask number wins.
  return candidates.reduce((best, next) => (next.penalita < best.penalita ? next : best)).moduli;
}

// ── Capacity ────────────────────────────────────────────────────────────────────────────────────────

const alignmentsPerAxis = (versione: number) => Math.floor(versione / 7) + 2;
/**
 * The width of the field for the byte count, which encodeQrDataCodewords writes and
 * smallestVersion allows for.
 */
const countBits = (versione: number) => (versione < 10 ? 8 : 16);
const blocksOf = (versione: number) => ({
  ecc: ECC_PER_BLOCCO[versione - 1] ?? 0,
  blocks: NUMERO_BLOCCHI[versione - 1] ?? 1,
});

/**
 * Subtracts the function patterns from the modules and returns the whole codewords that fit in the
 * rest. Version 1 has 144 + 64 = 208 modules, so 26 codewords. Version 2 has 384 − 25 = 359, so 44
 * codewords, with 7 modules left over.
 */
function codewordCount(versione: number): number {
  let modules = (16 * versione + 128) * versione + 64;
  if (versione >= 2) {
    const axis = alignmentsPerAxis(versione);
    modules -= (25 * axis - 10) * axis - 55;
  }
  if (versione >= 7) modules -= 36;
  return Math.floor(modules / 8);
}

function dataCodewordCount(versione: number): number {
  const { ecc, blocks } = blocksOf(versione);
  return codewordCount(versione) - ecc * blocks;
}

function smallestVersion(bytes: number): number {
  for (let versione = 1; versione <= VERSIONE_MAX; versione += 1) {
    // The 4 bits are the prefix of the message. In version 1, 14 bytes need 4 + 8 + 112 = 124 of
    // 128 bits, while 15 need 132 and move on to version 2.
    if (4 + countBits(versione) + 8 * bytes <= 8 * dataCodewordCount(versione)) return versione;
  }
  throw new Error('Testo troppo lungo per il QR');
}

// ── Codewords ───────────────────────────────────────────────────────────────────────────────────────

const binary = (value: number, length: number) => value.toString(2).padStart(length, '0');

/**
 * Expects a version that the bytes fit. The result has exactly the length that interleaveQrBlocks
 * divides into blocks.
 */
export function encodeQrDataCodewords(bytes: Uint8Array, versione: number): number[] {
  const capacity = dataCodewordCount(versione);
  const text = Array.from(bytes, (byte) => binary(byte, 8)).join('');
  const message = `0100${binary(bytes.length, countBits(versione))}${text}`;
  // Up to four zeros end the message. If it exceeded the capacity, the count would be negative and
  // repeat would throw.
  const terminated = message + '0'.repeat(Math.min(4, 8 * capacity - message.length));
  const codewords = (terminated.match(/.{1,8}/g) ?? []).map((bits) => parseInt(bits.padEnd(8, '0'), 2));
  // The XOR switches the filler between 0xec and 0x11.
  for (let pad = 0xec; codewords.length < capacity; pad ^= 0xec ^ 0x11) codewords.push(pad);
  return codewords;
}

/** Adds error correction codewords to each block, and interleaves the blocks. */
export function interleaveQrBlocks(data: readonly number[], versione: number): number[] {
  const { ecc, blocks } = blocksOf(versione);
  const total = codewordCount(versione);
  // Blocks differ by at most one data codeword, and the shorter ones come first. Version 10 has
  // 346 codewords: 346 / 5 is 69, less 26 is 43, with a remainder of 1. So four blocks hold 43 and
  // the last holds 44.
  const shortLength = Math.floor(total / blocks) - ecc;
  const shortBlocks = blocks - (total % blocks);
  const generator = generatorPolynomial(ecc);

  let start = 0;
  const parts = Array.from({ length: blocks }, (_, index) => {
    const end = start + shortLength + (index < shortBlocks ? 0 : 1);
    const block = data.slice(start, end);
    start = end;
    return { block, correction: remainder(block, generator) };
  });

  // Takes one item from each column in turn. Past the end of a short block the slice is empty,
  // where an index would add undefined.
  const inTurn = (columns: number[][], length: number) =>
    Array.from({ length }, (_, index) => columns.flatMap((column) => column.slice(index, index + 1))).flat();
  return [
    ...inTurn(
      parts.map(({ block }) => block),
      shortLength + 1,
    ),
    ...inTurn(
      parts.map(({ correction }) => correction),
      ecc,
    ),
  ];
}

/** Multiplies in GF(256) modulo x⁸ + x⁴ + x³ + x² + 1. */
function multiply(left: number, right: number): number {
  // Goes through the bits of right from the highest. When doubling sets bit 8, the XOR clears it,
  // so the product stays a byte: 0x80 times 2 is 0x100 ^ 0x11d = 0x1d.
  let product = 0;
  for (let bit = 7; bit >= 0; bit -= 1) {
    product = (product << 1) ^ ((product >>> 7) * 0x11d);
    product ^= ((right >>> bit) & 1) * left;
  }
  return product;
}

/** Returns the coefficients of the product of all (x − 2ⁱ), without the leading 1. */
function generatorPolynomial(degree: number): number[] {
  // The lowest power comes last. For degree 2, [0, 1] becomes [1, 1] and then [3, 2].
  let coefficients = [...Array<number>(degree - 1).fill(0), 1];
  let root = 1;
  for (let factor = 0; factor < degree; factor += 1) {
    coefficients = coefficients.map(
      (coefficient, index) => multiply(coefficient, root) ^ (coefficients[index + 1] ?? 0),
    );
    root = multiply(root, 2);
  }
  return coefficients;
}

/**
 * Long division with a register as long as the generator. Each byte shifts it by one place, and a
 * 0 moves in at the end.
 */
function remainder(data: readonly number[], generator: readonly number[]): number[] {
  let rest = generator.map(() => 0);
  for (const byte of data) {
    const factor = byte ^ (rest[0] ?? 0);
    rest = generator.map((coefficient, index) => multiply(coefficient, factor) ^ (rest[index + 1] ?? 0));
  }
  return rest;
}

/** Returns the check bits of a BCH code, which are the remainder of a polynomial division. */
function checkBits(data: number, generator: number, bits: number): number {
  // The generator is applied whenever the top bit is shifted out. For data 1, generator 0x537 and
  // 10 bits, nine steps give 0x200, and the tenth gives 0x400 ^ 0x537 = 0x137.
  let rest = data;
  for (let step = 0; step < bits; step += 1) rest = (rest << 1) ^ ((rest >>> (bits - 1)) * generator);
  return rest;
}

// ── Modules ─────────────────────────────────────────────────────────────────────────────────────────

const MASCHERE: ((x: number, y: number) => boolean)[] = [
  (x, y) => (x + y) % 2 === 0,
  (_x, y) => y % 2 === 0,
  (x) => x % 3 === 0,
  (x, y) => (x + y) % 3 === 0,
  (x, y) => (Math.floor(x / 3) + Math.floor(y / 2)) % 2 === 0,
  (x, y) => ((x * y) % 2) + ((x * y) % 3) === 0,
  (x, y) => (((x * y) % 2) + ((x * y) % 3)) % 2 === 0,
  (x, y) => (((x + y) % 2) + ((x * y) % 3)) % 2 === 0,
];

const bitOf = (value: number, bit: number) => ((value >>> bit) & 1) === 1;
/**
 * Equal distances form square rings around a centre: (2, -1) lies on ring 2.
 */
const distance = (dx: number, dy: number) => Math.max(Math.abs(dx), Math.abs(dy));

/** A QR code under construction. */
export class QrMatrice {
  readonly versione: number;
  readonly dim: number;
  /**
   * The row comes first in both grids, [y][x], although the methods take x before y.
   */
  readonly moduli: boolean[][];
  /** The modules that data and masks must not change. */
  readonly funzione: boolean[][];

  constructor(versione: number) {
    this.versione = versione;
    // The side is 21 for version 1 and 57 for version 10. It is odd for every version, which
    // penalita relies on.
    this.dim = 4 * versione + 17;
    const light = () => Array.from({ length: this.dim }, () => Array<boolean>(this.dim).fill(false));
    this.moduli = light();
    this.funzione = light();
  }

  #isDark(x: number, y: number): boolean {
    return this.moduli[y]?.[x] === true;
  }

  #paint(grid: boolean[][], x: number, y: number, value: boolean): void {
    const row = grid[y];
    // Without the check of x, a write beyond the edge would lengthen the row.
    if (row && x >= 0 && x < this.dim) row[x] = value;
  }

  /** Sets one module of a function pattern. Coordinates outside the code are ignored. */
  imposta(x: number, y: number, scuro: boolean): void {
    this.#paint(this.moduli, x, y, scuro);
    this.#paint(this.funzione, x, y, true);
  }

  disegnaFunzioni(): void {
    for (let i = 0; i < this.dim; i += 1) {
      this.imposta(6, i, i % 2 === 0);
      this.imposta(i, 6, i % 2 === 0);
    }
    // These squares must follow the loop, because they overwrite the ends of its two alternating
    // lines.
    this.disegnaRicerca(3, 3);
    this.disegnaRicerca(this.dim - 4, 3);
    this.disegnaRicerca(3, this.dim - 4);

    const positions = this.posizioniAllineamento();
    const [first, last] = [positions[0], positions.at(-1)];
    for (const x of positions) {
      for (const y of positions) {
        // Three corners are taken, so version 7, with positions 6, 22 and 38, gets 9 − 3 = 6
        // alignment patterns.
        const underFinder = (x === first && (y === first || y === last)) || (x === last && y === first);
        if (!underFinder) this.disegnaAllineamento(x, y);
      }
    }
    // Reserves the format's modules so that no data is placed there. The bits of the actual mask
    // replace these later.
    this.disegnaFormato(0);
    this.disegnaVersione();
  }

  posizioniAllineamento(): number[] {
    if (this.versione === 1) return [];
    const count = alignmentsPerAxis(this.versione);
    // For version 7, 32 / 4 = 8 makes a step of 16, so the positions are 38 and 22, counted from
    // the far edge, after the fixed 6.
    const step = Math.ceil((4 * this.versione + 4) / (2 * count - 2)) * 2;
    const fromTheEnd = Array.from({ length: count - 1 }, (_, index) => this.dim - 7 - index * step);
    return [6, ...fromTheEnd.toReversed()];
  }

  disegnaRicerca(x: number, y: number): void {
    // Ring 4 is the light gap around the pattern. Part of it falls outside the code, where imposta
    // ignores it.
    this.#square(x, y, 4, (ring) => ring !== 2 && ring !== 4);
  }

  disegnaAllineamento(x: number, y: number): void {
    this.#square(x, y, 2, (ring) => ring !== 1);
  }

  #square(x: number, y: number, reach: number, isDark: (ring: number) => boolean): void {
    for (let dy = -reach; dy <= reach; dy += 1) {
      for (let dx = -reach; dx <= reach; dx += 1) this.imposta(x + dx, y + dy, isDark(distance(dx, dy)));
    }
  }

  /** Draws the error correction level M and the mask, in two copies. */
  disegnaFormato(maschera: number): void {
    const bits = ((maschera << 10) | checkBits(maschera, 0x537, 10)) ^ 0x5412;
    for (let i = 0; i < 15; i += 1) {
      const scuro = bitOf(bits, i);
      // Row 6 and column 6 are skipped, since they hold the alternating lines: bits 6 and 7 go to
      // rows 7 and 8, and bit 8 goes to column 7.
      if (i < 8) this.imposta(8, i < 6 ? i : i + 1, scuro);
      else this.imposta(i === 8 ? 7 : 14 - i, 8, scuro);
      if (i < 8) this.imposta(this.dim - 1 - i, 8, scuro);
      else this.imposta(8, this.dim - 15 + i, scuro);
    }
    this.imposta(8, this.dim - 8, true);
  }

  disegnaVersione(): void {
    if (this.versione < 7) return;
    const bits = (this.versione << 12) | checkBits(this.versione, 0x1f25, 12);
    // The 18 bits fill a block of 3 by 6 modules, and a second one mirrored across the diagonal.
    for (let i = 0; i < 18; i += 1) {
      const [along, across] = [this.dim - 11 + (i % 3), Math.floor(i / 3)];
      this.imposta(along, across, bitOf(bits, i));
      this.imposta(across, along, bitOf(bits, i));
    }
  }

  /** Fills two columns at a time, starting from the right, alternately upwards and downwards. */
  disegnaCodeword(codewords: readonly number[]): void {
    let next = 0;
    for (let right = this.dim - 1; right >= 1; right -= 2) {
      // Column 6 holds no data, so the pair 8 and 7 is followed by 5 and 4.
      if (right === 6) right = 5;
      const upward = ((right + 1) & 2) === 0;
      for (let i = 0; i < this.dim; i += 1) {
        const y = upward ? this.dim - 1 - i : i;
        for (const x of [right, right - 1]) {
          if (this.funzione[y]?.[x]) continue;
          // The highest bit of a codeword goes first. Modules left after the last codeword get 0,
          // and are masked like the others.
          this.#paint(this.moduli, x, y, bitOf(codewords[next >>> 3] ?? 0, 7 - (next & 7)));
          next += 1;
        }
      }
    }
  }

  /**
   * Inverting is its own reverse, so a second call with the same mask would undo the first.
   */
  applicaMaschera(maschera: number): void {
    const inverts = MASCHERE[maschera];
    for (let y = 0; y < this.dim; y += 1) {
      for (let x = 0; x < this.dim; x += 1) {
        if (!this.funzione[y]?.[x] && inverts?.(x, y)) this.#paint(this.moduli, x, y, !this.#isDark(x, y));
      }
    }
  }

  /** Rates how hard the code is to read. Long runs, corner-like patterns, blocks and imbalance count against it. */
  penalita(): number {
    const indexes = this.moduli.map((_, index) => index);
    const rows = this.moduli.map(asLine);
    const columns = indexes.map((x) => asLine(this.moduli.map((row) => row[x] === true)));
    const lines = [...rows, ...columns].reduce((sum, line) => sum + linePenalty(line), 0);

    let blocks = 0;
    let dark = 0;
    for (const y of indexes) {
      for (const x of indexes) {
        const colour = this.#isDark(x, y);
        if (colour) dark += 1;
        const isBlock =
          x + 1 < this.dim &&
          y + 1 < this.dim &&
          colour === this.#isDark(x + 1, y) &&
          colour === this.#isDark(x, y + 1) &&
          colour === this.#isDark(x + 1, y + 1);
        // Overlapping blocks each count: an area of 3 by 3 modules in one colour contains four,
        // and adds 12.
        if (isBlock) blocks += 3;
      }
    }
    const all = this.dim ** 2;
    // The last term grows with the distance from an even split. With 250 dark modules of 441, 590
    // / 441 rounds up to 2, which adds 10. The total is odd, so the split is never exact and the
    // term can't become negative.
    return lines + blocks + 10 * (Math.ceil(Math.abs(20 * dark - 10 * all) / all) - 1);
  }
}

const asLine = (modules: readonly boolean[]) => modules.map((dark) => (dark ? '1' : '0')).join('');

function linePenalty(line: string): number {
  const runs = line.match(/0{5,}|1{5,}/g) ?? [];
  // With a lookahead, overlapping patterns count, too.
  const corners = line.match(/(?=00001011101|10111010000)/g) ?? [];
  // A run of 5 adds 3, and each further module adds 1.
  return runs.reduce((sum, run) => sum + run.length - 2, 0) + 40 * corners.length;
}
