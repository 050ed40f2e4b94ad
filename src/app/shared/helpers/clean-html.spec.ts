import { cleanHtml } from './clean-html';

it.each([
  ['<p class="x">Hola <b>Rosa</b><br>S/ 5 &lt; 6</p>', '<p class="x">Hola <b>Rosa</b><br>S/ 5 &lt; 6</p>'],
  ['<ul><li>uno</li></ul>', '<ul><li>uno</li></ul>'],
  ['<a href="tel:015550100">llama</a>', '<a href="tel:015550100">llama</a>'],
  [
    '<a href="https://a.example/">web</a>',
    '<a href="https://a.example/" target="_blank" rel="noopener noreferrer">web</a>',
  ],
  ['<a href="java&#9;script:alert(1)" onclick="x()">no</a>', '<a>no</a>'],
  ['<ion-icon src="./assets/icon/star.svg"></ion-icon>', '<ion-icon src="./assets/icon/star.svg"></ion-icon>'],
  ['<ion-icon src="https://a.example/x.svg"></ion-icon>', '<ion-icon></ion-icon>'],
  ['<ion-icon src="./assets/../x.svg"></ion-icon>', '<ion-icon></ion-icon>'],
  ['a<script>alert(1)</script><style>*{}</style><img src=x onerror=alert(1)><svg><a>x</a></svg>b', 'ab'],
  ['<section style="position:fixed"><form>texto</form></section><!--><img src=x>-->', 'texto--&gt;'],
])('cleans %s', (markup, clean) => expect(cleanHtml(markup)).toBe(clean));
