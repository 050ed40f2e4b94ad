import { Component } from '@angular/core';

@Component({ selector: 'qno-root', template: 'Hola' })
export class AppComponent {}
