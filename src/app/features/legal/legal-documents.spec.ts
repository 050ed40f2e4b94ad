import { COMPANY_INFO } from '@shared/texts/company-info.constants';
import type { LegalTextSection } from './legal-text.model';
import { POLICY_PRIVACY_DATA } from './policy-privacy.constants';
import { TERMS_CONDITIONS_DATA } from './terms-conditions.constants';

/** Numbers of the subtitles, with their lists and sub-sections. A dash continues the section before. */
const outline = (sections: readonly LegalTextSection[]) =>
  sections.slice(1).map(({ subtitle = '-', content, list, subcontents }) => {
    const parts = [content && 'c', list?.length, subcontents?.map((part) => part.subtitle?.slice(0, 3)).join(' ')];
    return `${subtitle.split('.')[0]}:${parts.filter(Boolean).join('+')}`;
  });

it('shows all sections of the documents in their order', () => {
  expect(outline(TERMS_CONDITIONS_DATA).join(' ')).toBe(
    '1:19 2:c+4 -:c+3 -:c 3:c 4:c 5:c 6:c+6.1 6.2 7:c 8:9 9:9.1 9.2 9.3 10:3 11:6 12:3 13:c 14:c 15:c 16:c 17:c',
  );
  expect(outline(POLICY_PRIVACY_DATA).join(' ')).toBe(
    '1:c 2:c 3:c+4 4:c+11 5:c+4 6:c+8 7:c 8:c+11 -:c 9:c 10:c 11:c 12:c 13:3',
  );
});

it('uses the current phone numbers in all documents', () => {
  const mentions = (sections: readonly LegalTextSection[]) =>
    JSON.stringify(sections).split(COMPANY_INFO.phoneProvince.label).length - 1;
  expect([mentions(TERMS_CONDITIONS_DATA), mentions(POLICY_PRIVACY_DATA)]).toEqual([4, 1]);
});
