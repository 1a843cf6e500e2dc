/** The letters that Latin-1 lacks, by their codes in these files and their names in fonts. */
const letters = [
  ['ğ', 'gbreve'],
  ['Ğ', 'Gbreve'],
  ['ı', 'dotlessi'],
  ['İ', 'Idotaccent'],
  ['ş', 'scedilla'],
  ['Ş', 'Scedilla'],
] as const;
const firstCode = 128;

const inFont = (text: string) =>
  text
    .replace(/[ğĞıİşŞ]/g, (letter) =>
      String.fromCharCode(firstCode + letters.findIndex(([known]) => known === letter)),
    )
    .replace(/[“”]/g, '"')
    .replace(/’/g, "'")
    .replace(/[()\\]/g, '\\$&');

const font = (name: string) =>
  `<</Type/Font/Subtype/Type1/BaseFont/${name}/Encoding<</BaseEncoding/WinAnsiEncoding/Differences[${firstCode}${letters.map(([, glyph]) => `/${glyph}`).join('')}]>>>>`;

/** Japanese letters, in a font that the reader must have. */
const japanese = [
  '<</Type/Font/Subtype/Type0/BaseFont/KozMinPr6N-Regular/Encoding/UniJIS-UTF16-H/DescendantFonts[6 0 R]>>',
  '<</Type/Font/Subtype/CIDFontType0/BaseFont/KozMinPr6N-Regular/CIDSystemInfo<</Registry(Adobe)/Ordering(Japan1)/Supplement 6>>/DW 1000/FontDescriptor 7 0 R>>',
  '<</Type/FontDescriptor/FontName/KozMinPr6N-Regular/Flags 6/FontBBox[-437 -340 1147 1317]/ItalicAngle 0/Ascent 880/Descent -120/CapHeight 740/StemV 80>>',
];

/** Draws a text in one of the page's fonts. */
const write = (text: string, name: string, size: number) =>
  /[\u3040-\u9fff]/.test(text)
    ? `/J ${size} Tf<${Buffer.from(text, 'utf16le').swap16().toString('hex')}>Tj`
    : `/${name} ${size} Tf(${inFont(text)})Tj`;

const stream = (content: Buffer, more = '') =>
  Buffer.concat([
    Buffer.from(`<<${more}/Length ${content.length}>>stream\n`),
    content,
    Buffer.from('\nendstream'),
  ]);

const [width, height] = [320, 210];
/** Not compressed, as in scanned documents: 200 kB each. */
function picture(page: number): Buffer {
  const pixels = Buffer.alloc(width * height * 3);
  for (let at = 0, y = 0; y < height; y++)
    for (let x = 0; x < width; x++) {
      pixels[at++] = 40 + ((page * 37) % 90) + (x >> 2);
      pixels[at++] = 90 + (y >> 1);
      pixels[at++] = 190 - (x >> 3);
    }
  return stream(
    pixels,
    `/Type/XObject/Subtype/Image/Width ${width}/Height ${height}/ColorSpace/DeviceRGB/BitsPerComponent 8`,
  );
}

export interface PdfPage {
  title: string;
  lines: string[];
  hasPicture?: boolean;
  isDamaged?: boolean;
}

/** A document of A4 pages. */
export function pdfFile(pages: PdfPage[]): Buffer {
  const objects: (string | Buffer)[] = [
    '<</Type/Catalog/Pages 2 0 R>>',
    '',
    font('Helvetica'),
    font('Helvetica-Bold'),
    ...japanese,
  ];
  const add = (object: string | Buffer) => `${objects.push(object)} 0 R`;
  const kids = pages.map(({ title, lines, hasPicture, isDamaged }, index) => {
    if (isDamaged) return add('0');
    const image = hasPicture ? add(picture(index)) : undefined;
    const text = [
      'BT 56 750 Td 0.18 0.29 0.4 rg',
      `${write(title, 'B', 30)} 0 g 0 -48 Td 27 TL`,
      ...lines.map((line) => `${write(line, 'R', 17)} T*`),
      `ET BT/R 13 Tf 290 40 Td(${index + 1})Tj ET`,
      image ? 'q 483 0 0 317 56 90 cm/P Do Q' : '',
    ];
    const content = add(stream(Buffer.from(text.join('\n'), 'latin1')));
    const resources = `<</Font<</R 3 0 R/B 4 0 R/J 5 0 R>>${image ? `/XObject<</P ${image}>>` : ''}>>`;
    return add(
      `<</Type/Page/Parent 2 0 R/MediaBox[0 0 595 842]/Resources${resources}/Contents ${content}>>`,
    );
  });
  objects[1] = `<</Type/Pages/Count ${kids.length}/Kids[${kids.join(' ')}]>>`;

  const parts = [Buffer.from('%PDF-1.7\n')];
  let end = parts[0]!.length;
  const places = objects.map((object, index) => {
    const start = end;
    const whole = [`${index + 1} 0 obj\n`, object, '\nendobj\n'].map((part) => Buffer.from(part));
    parts.push(...whole);
    end += whole.reduce((sum, part) => sum + part.length, 0);
    return `${String(start).padStart(10, '0')} 00000 n \n`;
  });
  const size = objects.length + 1;
  parts.push(
    Buffer.from(
      `xref\n0 ${size}\n0000000000 65535 f \n${places.join('')}trailer<</Size ${size}/Root 1 0 R>>\nstartxref\n${end}\n%%EOF\n`,
    ),
  );
  return Buffer.concat(parts);
}
