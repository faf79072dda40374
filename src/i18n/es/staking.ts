/*
 * Carries the Spanish texts for staking TON: choosing a pool, depositing, waiting for the cycle,
 * and collecting what was withdrawn. A separate banner group leads the user through moving a stake
 * from one pool to another. The wording follows the state of the money, with different texts for
 * pending, ready and active amounts. Numbers arrive through placeholders, while units and signs
 * are mostly written into the texts.
 */
import type { staking as english } from '../en/staking';
import type { Translation } from '../Translation';

export const staking: Translation<typeof english> = {
  restake_banner: {
    stake_into_step: 'Haz staking en Tonstakers',
    stake_into_tonstakers_action: 'Hacer staking',
    title: 'Gana más TON con %apy en\u00a0el staking líquido de Tonstakers',
    unstake_action_all: 'Retirar %{amount}',
    unstake_action_manual: 'Introducir el importe',
    unstake_step: 'Retira tus TON del pool actual',
    wait_step: 'Espera a que termine el ciclo de staking',
    wait_step_collect: 'Recoger',
    wait_step_cooldown: 'El ciclo de staking ha terminado. Tus TON estarán disponibles tras una breve pausa.',
    wait_step_pending: 'Tus TON estarán disponibles en %duration. Después podrás recogerlos.',
    wait_step_withdraw: 'Tus TON están listos. Recógelos para continuar.',
  },
  staking: {
    active: 'Activos',
    confirm: {
      amount: {
        label: 'Importe',
      },
      fee: {
        label: 'Comisión',
        value: '≈\u2009%{value} TON',
      },
      recipient: {
        label: 'Destinatario',
      },
      withdraw_amount: {
        label: 'Importe del retiro',
      },
    },
    confirm_deposit: 'Confirma y Apuesta',
    confirm_unstake: 'Confirmar y retirar',
    deposit: 'Staking',
    desc_large: 'Haz staking de tus TON: ayuda a\u00a0mantener la red y gana recompensas.',
    details: {
      apy: {
        highest_tag: 'MÁX',
        label: 'APY',
        value: '≈\u2009%{value}%',
      },
      cooldown: {
        active: 'En curso',
        desc: 'Período de dos horas al inicio de cada ciclo de staking que mejora el proceso de retiros y depósitos entre ciclos',
        title: 'Pausa',
      },
      links_title: 'Enlaces',
      min_deposit: {
        label: 'Depósito mínimo',
        value: '%{value} TON',
      },
      next_cycle: {
        in: 'en',
        message: 'La solicitud de retiro se procesará al terminar el ciclo de validación, en %{value}',
      },
      note: 'El staking funciona con contratos inteligentes de terceros. Verdane no se hace responsable de ellos.',
      pendingDeposit: 'Depósito pendiente',
      pendingWithdraw: 'Retiro pendiente',
      pendingWithdrawDesc: 'Al terminar el ciclo',
      readyWithdraw: 'Retiro listo',
      socials: {
        telegram: 'Comunidad',
        twitter: 'Twitter',
      },
      tap_to_collect: 'Toca para recoger',
    },
    estimated_profit: '%{amount} TON –\u00a0beneficio anual si apuestas TON hoy',
    estimated_profit_compare: '%{amount} TON más de beneficio al año que con tu staking actual',
    get_withdrawal: 'Recoger',
    highest_apy: 'MÁX. APY',
    jetton_note:
      'Al hacer staking de TON en un pool de %{poolName}, recibes un token llamado %{token} que representa tu parte del pool. A medida que el pool acumula beneficios, tus %{token} representan una cantidad mayor de TON.',
    learn_more: 'Más información',
    message: {
      pendingDeposit: '%{amount} TON se depositará\n',
      pendingWithdraw: '%{amount} TON será retirado\n',
      pendingWithdrawLiquid: '%{amount} TON será retirado al terminar el ciclo',
      readyWithdraw: '%{amount} TON listo para retirar.\nToca para recogerlo',
    },
    missing: 'Te faltan al menos %{amount} TON para\u00a0el\u00a0depósito mínimo',
    no_funds: 'No hay nada que retirar',
    not_exists: 'Dirección de pool no válida',
    nothing_ready: 'Todavía no hay nada que recoger',
    other: 'Otros',
    rewards: {
      after_top_up: 'Tras el depósito',
      current: 'Actual',
      title: 'Beneficio anual',
      value: '≈\u2009%{value} TON',
    },
    staked: 'En staking',
    staking_desc: 'Depósito mínimo %{minStake} TON.\nGane hasta %{maxApy}%.',
    staking_pool_desc: 'APY ≈\u2009%{apy}%',
    title: 'Staking',
    title_large: 'Staking de TON',
    top_up: 'Depositar',
    transaction: 'Confirmar acción',
    withdraw: 'Retirar',
    withdrawal_fee_warning: {
      continue: 'Continuar de todos modos',
      message: 'Deja al menos {{amount}} TON en tu saldo.',
      title: 'No quedará suficiente TON para\u00a0la comisión de retiro',
    },
    withdrawal_request: 'Retirar',
  },
};
