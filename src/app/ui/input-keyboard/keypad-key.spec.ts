import { keyFace } from './keypad-key';

const SVG = '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 9 9"><text>5</text></svg>';
const PNG = 'data:image/png;base64,iVBORw0KGgo=';

it.each([
  ['5', { text: '5' }],
  ['<b onclick="steal()">5</b><script>steal()</script>', { text: '5' }],
  ['<a href="javascript:steal()">', { text: '' }],
  [PNG, { text: '', picture: PNG }],
  [`<img src="${PNG}" onerror="steal()">`, { text: '', picture: PNG }],
  ['<img src="https://elsewhere.example/5.png">', { text: '' }],
  [SVG, { text: '5', picture: `data:image/svg+xml,${encodeURIComponent(SVG)}` }],
])('shows the key %s as text, or as a picture that runs no script', (value, face) => {
  expect(keyFace(value)).toEqual(face);
});
