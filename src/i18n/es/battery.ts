import type { battery as english } from '../en/battery';
import type { Translation } from '../Translation';

export const battery: Translation<typeof english> = {
  battery: {
    description: {
      empty: 'Intercambia con Verdane, envía tokens y NFT.',
      other: '%{count} cargas',
    },
    invalid_promocode: 'El código introducido no es válido',
    max_input_amount: 'El importe máximo es %{amount}',
    other_ways: {
      by_crypto: {
        title: 'Recargar con %{symbol}',
      },
      gift: {
        subtitle: 'Comparte con tus amigos',
        title: 'Regalar batería',
      },
    },
    packages: {
      disclaimer:
        'Una carga cubre la comisión media de una transacción. Algunas transacciones pueden costar más.',
      nothing_to_restore: 'No hay nada que restaurar',
      refused: 'Tu compra no ha sido aceptada. Pide un reembolso a la tienda de aplicaciones.',
      restore: 'Restaurar compras',
      subtitle: {
        one: '%{count} carga',
        few: '%{count} cargas',
        many: '%{count} cargas',
        other: '%{count} cargas',
      },
    },
    please_wait: 'La batería se cargará en unos minutos',
    promocode: {
      apply: 'Aplicar',
      placeholder: 'Código Promocional',
      success: 'Tu batería está cargada',
      title: 'Código Promocional',
    },
    recharge_by_crypto: {
      continue: 'Continuar',
      other: {
        subtitle: 'Introduce el importe',
        title: 'Otro',
      },
      title: 'Recargar',
      title_gift: 'Regalar',
      tokens: 'Tokens',
    },
    refilled: 'Batería recargada',
    refund: {
      subtitle: 'Recargas y reembolsos',
      title: 'Historial de Cargos',
    },
    send_widget: {
      battery: 'Batería',
    },
    settings: 'Batería',
    title: 'Batería Verdane',
    transactions: {
      charges_per_action: {
        one: '≈ %{count} carga por %{transactionName}',
        few: '≈ %{count} cargas por %{transactionName}',
        many: '≈ %{count} cargas por %{transactionName}',
        other: '≈ %{count} cargas por %{transactionName}',
      },
      description: 'La batería de Verdane pagará las transacciones que elijas.',
      settings: 'Ajustes de la batería',
      supported: 'Transacciones admitidas',
      title: 'Transacciones',
      type: {
        swap: 'intercambio',
        transfer: 'transferencia',
      },
      types: {
        jetton: 'transferencias de tokens',
        nft: 'transferencias de NFT',
        swap: 'intercambios con Verdane',
      },
      will_be_paid: 'Se pagarán: %{enabledTransactions}',
    },
  },
};
