/** Ways to send money to another bank, with their rules and limits. */
export const SHIPPING_TYPE_DATA = [
  { title: 'Tipos de transferencia' },
  {
    subTitle: 'Vía CCE (Inmediata y diferida)',
    list: [
      'El intermediario es la Cámara de Compensación Electrónica.',
      'El monto máximo es de S/ 420,000 o US$ 75,000.',
      'Podrá ser inmediata si el monto mínimo es mayor a S/1 o $1 y no supere los S/ 30,000 o $ 10,000. Además, se realice hacia entidades financieras con transferencias inmediatas habilitadas.',
    ],
  },
  {
    subTitle: 'Vía BCR',
    list: [
      'El intermediario es el Banco Central de Reserva.',
      'El monto mínimo es de S/ 5,000 o US$ 2,000. Ten en cuenta que el monto máximo depende de los límites transaccionales que establece tu empresa o grupo económico.',
      'Si se realiza de lunes a viernes de 9:30 a.m. a 12:50 p.m. el envío se efectuará el mismo día.',
    ],
  },
] as const;
