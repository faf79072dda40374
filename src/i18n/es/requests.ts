/*
 * Provides the Spanish texts a user reads before approving something: a transfer, a raw signing
 * request or a connection to a service. Much of the wording states a risk or a reason to stop, so
 * its meaning matters more than its style. The texts hold named placeholders for amounts, names
 * and addresses, to be filled when a text is shown. The object itself does no formatting.
 */
import type { requests as english } from '../en/requests';
import type { Translation } from '../Translation';

/**
 * Key style varies between snake_case and camelCase, and it is part of the lookup path, so
 * renaming for consistency would break the match with the English structure. Placeholder names are
 * fixed in the same way: partly_sent with sent 2 and total 4 reads "tras 2 de 4 mensajes", and
 * swapping the two would reverse its meaning. ton_login_title uses a bare %domain without braces.
 * In insufficientFunds, toBePaid and withFees end in \n, so that yourBalance can start on a fresh
 * line when the pieces are joined.
 */
export const requests: Translation<typeof english> = {
  about_risk_modal: {
    description:
      'Es el valor total que puede salir de tu billetera en el peor de los casos. Confirma solo si confías en la aplicación que lo pide.',
    description_with_nft:
      'Es el valor total que puede salir de tu billetera en el peor de los casos, NFT incluidos. Confirma solo si confías en la aplicación que lo pide.',
  },
  confirmSendModal: {
    network_fee: 'Comisión de red',
    refund: 'Reembolso',
    title: 'Confirmar acción',
    to_your_address: 'A tu dirección',
    total_risk: 'Total: %{totalAmount}',
    transaction_type: {
      burn: 'Quemar',
      receive: 'Recibir',
      send: 'Enviar',
    },
    wallet: 'Billetera:',
    will_be_paid_with_battery: 'Se pagará con la batería',
  },
  sign_raw: {
    about_risk: 'Sobre el total',
    attached: 'Puede que no vuelva',
    changes_domain: 'Renueva o cambia tu dominio',
    comment: 'Comentario: %{comment}',
    contradicted:
      'Dos fuentes no coinciden sobre un token de esta solicitud, así que su importe puede ser incorrecto. Esta solicitud no se puede firmar.',
    deploys: 'Despliega un contrato',
    emulation_error: 'Error de emulación: %{reason}',
    expected: 'Resultado esperado',
    hide_addresses: 'Ocultar direcciones completas',
    invalid_request: 'Error en la operación, comprueba que los parámetros sean correctos',
    may_move: 'Puede mover tus %{asset}',
    partly_sent: 'El envío se detuvo tras %{sent} de %{total} mensajes. Revisa tu historial.',
    show_addresses: 'Mostrar direcciones completas',
    unknown_fee: 'Desconocida',
    unknown_recipient: 'Destinatario desconocido',
    unknown_token_units: 'unidades del token',
  },
  ton_login_caption: '%{name} solicita acceso a la dirección de tu billetera',
  ton_login_connect_button: 'Conectar billetera',
  ton_login_notice: 'Comprueba la dirección del servicio antes de conectar la billetera.',
  ton_login_success: 'Conectado',
  ton_login_title: '¿Conectar a %domain?',
  tonconnect_error: {
    bad_request: 'Solicitud incorrecta',
    wrong_from: "Parámetro 'from' incorrecto",
    wrong_network: 'Red incorrecta',
  },
  txActions: {
    amount: 'Importe',
    signRaw: {
      addressMismatch: {
        switchWallet: {
          close: 'Cancelar',
          description: 'Cambia a esta billetera para continuar.',
          switch: 'Cambiar de billetera',
          title: 'Acción para tu billetera %{value}',
        },
        wrongWallet: {
          close: 'OK',
          description: 'Entra en otra billetera %{address} e inténtalo de nuevo.',
          title: 'Esta acción es para otra billetera',
        },
      },
      insufficientFunds: {
        rechargeBattery: 'Recargar la batería',
        rechargeWallet: 'Recargar el monedero',
        stakingDeposit: 'Saldo mínimo para participar:\n%{amount}\u00a0%{currency}\n',
        stakingFee:
          'La transacción necesita %{count} TON. Se descontará una comisión estimada de %{fee} TON y el resto se devolverá.',
        title: 'Fondos insuficientes',
        title_multiwallet: 'Fondos insuficientes en la billetera',
        toBePaid: 'A pagar: %{amount} %{currency}\n',
        withFees: '+ tarifas de blockchain.\n',
        yourBalance: 'Tu saldo: %{balance} %{currency}.',
      },
      recipient: 'Destinatario',
    },
  },
};
