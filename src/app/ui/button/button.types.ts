export const EButtonType = { default: 'default', circle: 'circle' } as const;
export type EButtonType = (typeof EButtonType)[keyof typeof EButtonType];

export const EButtonFill = { solid: 'solid', outline: 'outline', clear: 'clear' } as const;
export type EButtonFill = (typeof EButtonFill)[keyof typeof EButtonFill];
