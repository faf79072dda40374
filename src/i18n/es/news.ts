/*
 * Holds the Spanish texts that announce changes to the wallet: the new address format and the
 * newer wallet version. It is data only and calls nothing. The English module is imported as a
 * type, so it shapes the object at compile time and leaves nothing behind in the running program.
 * The Spanish index spreads this object into the whole translation, which puts its three groups at
 * the top level of the key paths.
 */
import type { news as english } from '../en/news';
import type { Translation } from '../Translation';

/**
 * The long posts carry their own layout: \n\n separates paragraphs, and post_rest ends in a colon
 * because first_option and second_option complete it. The switch day is written in both
 * notification_desc_will_change and post_dates, so a change to one needs the other. In w5_stories
 * the numeric keys become strings, giving paths such as w5_stories.1.title. Story 4 has a button
 * but no title or description. The limit of 255 stands in both texts of story 1.
 */
export const news: Translation<typeof english> = {
  address_update: {
    first_option:
      'UQ, para billeteras. Las monedas se quedan en la dirección, aunque la billetera nunca se haya usado.',
    learn_more: 'Más información',
    new_style: 'Dirección nueva',
    notification_desc_did_change:
      'La dirección de tu billetera se ha actualizado al formato UQ. La dirección antigua también sigue funcionando.',
    notification_desc_will_change:
      'El 5 de octubre la dirección de tu billetera pasará al formato UQ, que es mejor. La dirección antigua también funcionará. No tienes que hacer nada.',
    old_style: 'Dirección antigua',
    post_dates:
      '\n5 de octubre de 2023. Verdane muestra tu dirección en el formato UQ.\n\n1 de enero de 2024. Las billeteras y los servicios de TON empiezan a respetar la marca "rebotable" de la dirección a la que envías.',
    post_published_date: 'Publicado: 27 de septiembre de 2023',
    post_rest:
      'Una dirección de TON empieza con una marca que indica a la red qué hacer con las monedas que no se pueden aceptar.\n\nUna dirección que empieza por EQ pide devolver esas monedas. Esto conviene a los contratos inteligentes, pero también se devolvería una transferencia a una billetera nueva.\n\nUna dirección que empieza por UQ conserva las monedas. Es lo que esperas de una billetera.\n\nAsí, cada formato tiene su uso:',
    post_top:
      'Tu billetera recibe una dirección en un formato nuevo: empieza por UQ en lugar de EQ. La billetera, sus claves y su saldo siguen igual, y la dirección antigua sigue funcionando.',
    second_option:
      'EQ, para contratos inteligentes. Las monedas que el contrato no acepta vuelven al remitente.',
    title: 'Actualización de direcciones',
    why_change: '¿Por qué cambiar?',
    your_wallet: 'Tu billetera',
  },
  upgrade_to_w5: {
    about_button: 'Sobre la billetera W5',
    description: 'Paga en USD₮ las comisiones de tus transferencias de USD₮ con la nueva billetera W5.',
    downgrade: 'Billetera v4R2',
    hide_button: 'Ocultar',
    settings: 'Billetera W5',
    title: 'Transferencias sin gas',
    try_button: 'Probar W5 Wallet',
  },
  w5_stories: {
    1: {
      description:
        'W5 aumenta el número de operaciones simultáneas de 4 a 255, lo que puede ahorrar comisiones.',
      title: 'Hasta 255 operaciones en una transacción',
    },
    2: {
      description: 'Envía USDT sin TON en tu saldo: la comisión se paga en USDT.',
      title: 'Transferencias de USDT sin gas',
    },
    3: {
      description: 'Tu billetera W5 se abre con las mismas 24 palabras: no hay nada nuevo que anotar.',
      title: 'La frase de recuperación no cambia',
    },
    4: {
      button: 'Añadir billetera W5',
    },
  },
};
