import { protocolOf } from './protocol-of';

const KEPT = new Set('P DIV SPAN UL OL LI H3 B STRONG I EM BR A ION-ICON'.split(' '));
/** Removed with their contents, which are code. Of other unknown elements the text stays. */
const CODE = new Set('SCRIPT STYLE IFRAME NOEMBED NOFRAMES'.split(' '));
const OWN_PICTURE = /^(\.?\/)?assets\/[\w-]+(\/[\w-]+)*\.\w+$/;

/**
 * Makes markup safe to show, be it from the bank, a campaign or our own tables. Simple text markup, links and the app's
 * own pictures stay, everything else is removed.
 */
export function cleanHtml(markup: string): string {
  const { body } = new DOMParser().parseFromString(markup, 'text/html');
  body.replaceChildren(...cleaned(body));
  return body.innerHTML;
}

function cleaned(parent: Node): Node[] {
  return [...parent.childNodes].flatMap((node) => {
    if (node instanceof Text) return [node];
    // Comments and drawings are not HTML elements.
    if (!(node instanceof HTMLElement) || CODE.has(node.tagName)) return [];
    if (!KEPT.has(node.tagName)) return cleaned(node);
    // In a parsed document scripts don't run and pictures don't load.
    const copy = node.ownerDocument.createElement(node.tagName);
    copy.append(...cleaned(node));
    copyAttributes(node, copy);
    return [copy];
  });
}

function copyAttributes(from: HTMLElement, to: HTMLElement): void {
  if (from.className) to.className = from.className;
  const src = from.getAttribute('src');
  if (to.tagName === 'ION-ICON' && src && OWN_PICTURE.test(src)) to.setAttribute('src', src);
  const href = from.getAttribute('href');
  if (to.tagName !== 'A' || !href) return;
  const protocol = protocolOf(href);
  if (protocol === 'tel:' || protocol === 'mailto:') to.setAttribute('href', href);
  if (protocol === 'http:' || protocol === 'https:') {
    to.setAttribute('href', href);
    // A web page opens outside the app and has no access to it.
    to.setAttribute('target', '_blank');
    to.setAttribute('rel', 'noopener noreferrer');
  }
}
