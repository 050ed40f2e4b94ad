/** Logos of other banks, by the bank's short name. */
export const BANKS_WITH_LOGO = [
  { shortName: 'CREDITO', icon: 'assets/images/bank-bcp.png' },
  { shortName: 'CITIBANK', icon: 'assets/images/bank-citibank.png' },
  { shortName: 'SCOTIABANK', icon: 'assets/images/bank-scotiabank.png' },
  { shortName: 'CONTINENTAL', icon: 'assets/images/bank-bbva.png' },
  { shortName: 'PICHINCHA', icon: 'assets/images/bank-pichincha.png' },
  { shortName: 'B.I.F.', icon: 'assets/images/bank-bif.png' },
  { shortName: 'MIBANCO', icon: 'assets/images/bank-mi-banco.png' },
  { shortName: 'FALABELLA', icon: 'assets/images/bank-falabella.png' },
  { shortName: 'RIPLEY', icon: 'assets/images/bank-ripley.png' },
  { shortName: 'SANTANDER', icon: 'assets/images/bank-santander.png' },
] as const;
