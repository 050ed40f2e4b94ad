import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';

/** What the user sees first: what he has and what he can do. */
@Component({ selector: 'qno-home', imports: [IonContent], template: `<ion-content />` })
export class HomePage {}
