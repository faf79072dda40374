import type { collectibles as english } from '../en/collectibles';
import type { Translation } from '../Translation';

export const collectibles: Translation<typeof english> = {
  nft_about_collection: 'Sobre la colección',
  nft_actions: {
    hide: {
      collection: 'Ocultar colección',
      nft: 'Ocultar NFT',
    },
    hide_and_report: 'Ocultar y Reportar Spam',
    view_on_explorer: 'Ver en Chainlook',
  },
  nft_chain: 'Cadena',
  nft_change_theme: 'Cambiar el tema de la aplicación',
  nft_confirm_operation: 'Confirmar',
  nft_contract_address: 'Dirección del contrato',
  nft_details: 'Detalles',
  nft_diamonds_description: 'Quien tiene un TON Diamond puede dar a la aplicación el color de su piedra.',
  nft_features: 'Funciones',
  nft_fee: 'Comisión',
  nft_link_domain_button: 'Vincular dominio',
  nft_link_domain_caption: 'Vincula el dominio a una billetera para recibir monedas con su nombre.',
  nft_link_domain_mismatch_warn:
    'El dominio está vinculado a una dirección que no pertenece a esta billetera.',
  nft_link_username_button: 'Vincular nombre',
  nft_link_username_caption: 'Vincula el nombre de usuario a una billetera para recibir monedas con él.',
  nft_link_username_mismatch_warn:
    'El nombre de usuario está vinculado a una dirección que no pertenece a esta billetera.',
  nft_more: 'Más',
  nft_on_sale: 'En venta',
  nft_on_sale_text: 'El NFT está en venta. Para transferirlo, primero retíralo del mercado.',
  nft_open_in_marketplace: 'Ver en el mercado',
  nft_operation_slide_to_confirm: 'Desliza para Confirmar',
  nft_operation_success: 'Listo',
  nft_operations_expired: 'La solicitud ha caducado, inténtalo de nuevo',
  nft_owner_address: 'Propietario',
  nft_properties: 'Propiedades',
  nft_single_nft: 'NFT individual',
  nft_standard: 'Estándar',
  nft_token_id: 'ID del token',
  nft_transaction_head_placeholder: 'NFT',
  nft_transfer: {
    confirm: {
      fee: {
        label: 'Comisión',
        refund_label: 'Reembolso',
        value: '≈\u2009%{value} TON',
      },
    },
    not_owner: 'Este NFT pertenece a otra billetera.',
    title: 'Transferencia de NFT',
    would_fail: 'Este NFT no se puede transferir. No se ha enviado nada.',
  },
  nft_transfer_dns: 'Transferir dominio',
  nft_transfer_nft: 'Transferir NFT',
  nft_unlink_domain_button: 'Vinculado a {{address}}',
  nft_unnamed_collection: 'Colección sin nombre',
  nft_view_in_explorer: 'Ver en el explorador',
  programmable_nfts: {
    alert: {
      cancel: 'Cancelar',
      description: 'Visita este enlace externo solo si confías en el autor de la colección.\n\n{{uri}}',
      open: 'Abrir de todos modos',
      title: '¿Está seguro de que desea abrir un enlace externo?',
    },
  },
  suspicious: {
    buttons: {
      not_spam: 'No es spam',
      report: 'Reportar spam',
    },
    label: {
      full: 'NFT no verificado',
      short: 'No verificado',
    },
    report_transaction: {
      button: 'Reportar de todos modos',
      description: 'El comentario de esta transacción se enviará descifrado junto con el reporte.',
      title: 'Atención',
    },
    status_update: {
      hidden: {
        collection: 'Colección oculta',
        nft: 'NFT oculto',
      },
      spam: {
        collection: 'Colección marcada como spam',
        nft: 'NFT marcado como spam',
        transaction: 'Transacción marcada como spam',
      },
    },
  },
  suspiciousNFTDetails: {
    buttons: {
      not_spam: 'No es spam',
      report: 'Reportar spam',
    },
    paragraphs: {
      p1: 'Puede ser spam. Los NFT no deseados suelen anunciar algo.',
      p2: 'Puede ser una estafa. No sigas sus enlaces ni confíes en promesas de premios.',
      p3: 'Se sabe poco de su autor y de su historia.',
    },
    subtitle: 'Este NFT puede ser peligroso por uno de estos motivos:',
    title: 'NFT no verificado',
  },
  username_issued_by_telegram: 'Emitido por Telegram. ',
  username_manage_name_button: 'Gestionar nombre',
};
