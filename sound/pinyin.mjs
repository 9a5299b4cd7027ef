// Fills in the empty pinyin of lines.tsv:   cd sound; npm install --no-save pinyin-pro; node pinyin.mjs
// Read the result over: 还 长 得 地 了 倒 and light second syllables (谢谢 xie4 xie0) are easily wrong; correct them in the table.
import { readFileSync, writeFileSync } from 'node:fs';
import { pinyin } from 'pinyin-pro';
const fullZi = /瓜子|莲子|松子|种子|王子|电子|女子|男子|亲子|君子/;
function read(t) {
  const a = pinyin(t, { toneType: 'num', toneSandhi: true, v: true, type: 'array' }), c = [...t];
  c.forEach((x, i) => {
    if (i && x === '子' && !fullZi.test(c[i - 1] + x)) a[i] = 'zi0';
    if (i && x === c[i - 1] && '谢爸妈爷奶哥姐弟妹宝星看尝试'.includes(x)) a[i] = a[i].replace(/\d/, '0');
  });
  return a.join(' ');
}
const f = 'lines.tsv', rows = readFileSync(f, 'utf8').split('\n').map(l => l.split('\t'));
for (const r of rows) if (r[0] && !r[0].startsWith('#') && r[4] && !r[5]) r[5] = read(r[4]);
writeFileSync(f, rows.map(r => r.join('\t')).join('\n'));
