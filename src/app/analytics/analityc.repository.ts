/** Reports what users do. Each operation adds one event for the analytics tag. */
export abstract class AnalitycRepository {
  abstract general(event: string, general: object): void;
  abstract formSubmit(event: string, formSubmit: object): void;
  abstract formSubmitFull(event: string, formSubmit: object): void;
  abstract action(event: string, action: object): void;
  abstract actionFull(event: string, action: object): void;
  abstract view(event: string, view: object): void;
  abstract viewFull(event: string, view: object): void;
  abstract user(event: string, user: object, action: object): void;
  abstract trackAction(event: string, action: object): void;
}
