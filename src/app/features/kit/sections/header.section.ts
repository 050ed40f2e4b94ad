import { Component } from '@angular/core';
import { HeaderComponent } from '@ui/header/header.component';

@Component({
  selector: 'qno-header-section',
  imports: [HeaderComponent],
  styles: ':host { display: grid; gap: 12px; margin-inline: -16px; }',
  template: `
    <qno-header title="Transferencia a terceros" showActionLeft borderBottom />
    <qno-header title="Movimientos" showActionLeft showActionRight iconRight="filter" borderBottom />
    <qno-header title="Filtrar Historial" showActionLeft iconLeft="close" titleRight="Limpiar" borderBottom />
    <qno-header showActionLeft titleRight="Omitir" titleRightColor="primary" />
    <qno-header
      title="Cuenta Corriente de Inversiones y Servicios Generales del Altiplano"
      showActionLeft
      showActionRight
      iconRight="share"
      borderBottom
    />
  `,
})
export default class HeaderSection {}
