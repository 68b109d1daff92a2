import { readFileSync, writeFileSync } from 'node:fs';

/** The apps that Marlo hands a message to. */
export const MESSENGER_SCHEMES = [
  'sms',
  'smsto',
  'tel',
  'mailto',
  'whatsapp',
  'fb-messenger',
  'instagram',
  'linkedin',
  'line',
  'kakaotalk',
  'kakaolink',
  'weixin',
];

export function edit(file, change) {
  writeFileSync(file, change(readFileSync(file, 'utf8')));
}

/** Gives the first element of that name these attributes; its others stay as they are. */
export function setAttributes(file, element, attributes) {
  edit(file, text =>
    text.replace(new RegExp(`<${element}\\b[^>]*`), tag =>
      Object.entries(attributes).reduce((written, [name, value]) => {
        const attribute = `${name}="${value}"`;
        const present = new RegExp(`\\s${name}="[^"]*"`);
        return present.test(written)
          ? written.replace(present, ` ${attribute}`)
          : written.replace(`<${element}`, `<${element} ${attribute}`);
      }, tag),
    ),
  );
}

/**
 * Puts our lines after the first line that matches `anchor`, between two marks. The next run replaces them,
 * and leaves alone whatever else has been done to the project.
 */
export function putLines(file, name, anchor, lines) {
  const comment = text => (file.endsWith('.xml') ? `<!-- ${text} -->` : `// ${text}`);
  const [start, end] = [comment(`npm run phone: ${name}`), comment(`end of ${name}`)];
  edit(file, text => {
    const rows = text.split('\n');
    const [from, to] = [start, end].map(mark => rows.findIndex(row => row.trim() === mark));
    if (from >= 0 && to > from) {
      rows.splice(from, to - from + 1);
    }
    const at = rows.findIndex(row => anchor.test(row));
    if (at < 0) {
      throw new Error(`${file} has no line ${anchor}, after which the ${name} would go.`);
    }
    rows.splice(at + 1, 0, start, ...lines, end);
    return rows.join('\n');
  });
}
