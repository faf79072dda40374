/** What each colour token is in the blue, dark and light theme; one text where all three agree. */
export const palette = {
  // Texts; `textPrimaryAlternate` on surfaces of the opposite lightness.
  textPrimary: ['#FFFFFF', '#D9D9D9', '#000000'],
  textSecondary: ['#8994A3', '#8D8D93', '#818C99'],
  textTertiary: ['#556170', '#4E4E52', '#95A0AD'],
  textAccent: ['#45AEF5', '#45AEF5', '#007AFF'],
  textPrimaryAlternate: ['#10161F', '#000000', '#FFFFFF'],

  // Pages, content blocks on them, tints and dimming layers.
  backgroundPage: ['#10161F', '#000000', '#EFEEF3'],
  backgroundPageAlternate: ['#10161F', '#000000', '#FFFFFF'],
  backgroundTransparent: ['rgba(16, 22, 31, 0.96)', 'rgba(0, 0, 0, 0.96)', 'rgba(255, 255, 255, 0.96)'],
  backgroundContent: ['#1D2633', '#17171A', '#FFFFFF'],
  backgroundContentAlternate: ['#1D2633', '#17171A', '#EFEEF3'],
  backgroundContentTint: ['#2E3847', '#272729', '#E7E6EB'],
  backgroundContentAttention: ['#424C5C', '#2F2F33', '#F0F0F0'],
  backgroundHighlighted: [
    'rgba(79, 90, 112, 0.24)',
    'rgba(255, 255, 255, 0.04)',
    'rgba(129, 140, 153, 0.08)',
  ],
  backgroundOverlayStrong: ['rgba(0, 0, 0, 0.72)', 'rgba(20, 20, 20, 0.72)', 'rgba(20, 20, 20, 0.72)'],
  backgroundOverlayLight: ['rgba(0, 0, 0, 0.48)', 'rgba(20, 20, 20, 0.48)', 'rgba(20, 20, 20, 0.48)'],
  backgroundOverlayExtraLight: ['rgba(0, 0, 0, 0.24)', 'rgba(20, 20, 20, 0.24)', 'rgba(20, 20, 20, 0.24)'],
  backgroundContentPlaceholder: [
    'rgba(255, 255, 255, 0.08)',
    'rgba(255, 255, 255, 0.08)',
    'rgba(0, 0, 0, 0.08)',
  ],

  // Tints of icons.
  iconPrimary: ['#FFFFFF', '#EBEBEB', '#000000'],
  iconSecondary: ['#8994A3', '#8D8D93', '#818C99'],
  iconTertiary: ['#556170', '#4E4E52', '#95A0AD'],
  iconPrimaryAlternate: ['#10161F', '#000000', '#FFFFFF'],

  // A background, what stands on it, and the background while disabled or pressed.
  buttonOrangeBackground: '#F5A73B',
  buttonOrangeForeground: '#FFFFFF',
  buttonOrangeBackgroundHighlighted: '#F5AF4E',
  buttonOrangeBackgroundDisabled: '#C2842F',
  buttonPrimaryBackground: ['#45AEF5', '#45AEF5', '#007AFF'],
  buttonPrimaryForeground: '#FFFFFF',
  buttonSecondaryBackground: ['#1D2633', '#1B1B1F', 'rgba(129, 140, 153, 0.16)'],
  buttonSecondaryForeground: ['#FFFFFF', '#EBEBEB', '#000000'],
  buttonTertiaryBackground: ['#2E3847', '#2B2B2E', 'rgba(129, 140, 153, 0.12)'],
  buttonTertiaryForeground: ['#FFFFFF', '#EBEBEB', '#000000'],
  buttonPrimaryBackgroundDisabled: ['#378AC2', '#378AC2', '#3D9AFF'],
  buttonSecondaryBackgroundDisabled: ['#171F29', '#0E0E0F', 'rgba(129, 140, 153, 0.12)'],
  buttonTertiaryBackgroundDisabled: ['#28303D', '#18181A', 'rgba(129, 140, 153, 0.08)'],
  buttonPrimaryBackgroundHighlighted: ['#5BB8F6', '#5BB8F6', '#1F8AFF'],
  buttonSecondaryBackgroundHighlighted: ['#222C3B', '#242429', 'rgba(129, 140, 153, 0.24)'],
  buttonTertiaryBackgroundHighlighted: ['#364052', '#353538', 'rgba(129, 140, 153, 0.20)'],
  buttonPrimaryBackgroundGreen: ['#39CC83', '#39CC83', '#25B86F'],
  buttonPrimaryBackgroundGreenDisabled: '#2B9962',
  buttonPrimaryBackgroundGreenHighlighted: ['#49CC8B', '#49CC8B', '#17C26D'],
  buttonGreenForeground: '#FFFFFF',
  buttonTetherBackground: '#009393',
  buttonTetherBackgroundDisabled: '#006B6B',
  buttonTetherBackgroundHighlighted: '#00ADAD',

  // Input fields.
  fieldBackground: ['#1D2633', '#17171A', 'rgba(129, 140, 153, 0.12)'],
  fieldActiveBorder: ['#45AEF5', '#45AEF5', '#007AFF'],
  fieldErrorBorder: ['#FF4766', '#FF4766', '#FF3B30'],
  fieldErrorBackground: ['rgba(255, 71, 102, 0.08)', 'rgba(255, 71, 102, 0.08)', 'rgba(255, 59, 48, 0.08)'],

  // Signals: `accentBlue` is the interface accent, the others mean good, bad, warning and marked.
  accentBlue: ['#45AEF5', '#45AEF5', '#007AFF'],
  accentGreen: ['#39CC83', '#39CC83', '#25B86F'],
  accentRed: ['#FF4766', '#FF4766', '#FF3B30'],
  accentOrange: '#F5A73B',
  accentPurple: '#7665E5',

  tabBarActiveIcon: ['#45AEF5', '#45AEF5', '#007AFF'],
  tabBarInactiveIcon: ['#8994A3', '#8D8D93', '#95A0AD'],

  // Hairlines.
  separatorCommon: ['rgba(79, 90, 112, 0.24)', 'rgba(255, 255, 255, 0.12)', 'rgba(60, 60, 67, 0.08)'],
  separatorAlternate: ['rgba(255, 255, 255, 0.08)', 'rgba(255, 255, 255, 0.12)', 'rgba(60, 60, 67, 0.08)'],
  separatorActionButtons: ['#1F2632', '#1F1F1F', '#E1E0E5'],

  // Colours that look the same in every theme.
  constantBlack: '#000000',
  constantWhite: '#FFFFFF',
  constantBlue: '#0077FF',
  constantRed: '#FF3B30',
} as const;
