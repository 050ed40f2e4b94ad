import { Component } from '@angular/core';
import { defer, of } from 'rxjs';
import { TokenService } from '@bank/token/token.service';
import { TokenGenerationBlockComponent } from '@features/token/token-generation-block/token-generation-block.component';

/** Gives codes on any phone. Real codes need a phone that is a digital token. */
const anyCode = () => of({ status: true, body: String(Date.now()).slice(-9, -3), date: '' });

@Component({
  selector: 'qno-token-generation-block-section',
  imports: [TokenGenerationBlockComponent],
  template: `<qno-token-generation-block userName="Rosa" />`,
  providers: [{ provide: TokenService, useValue: { generateOTP: () => defer(anyCode) } }],
})
export default class TokenGenerationBlockSection {}
