namespace Mirevo.BattleCore;

public enum EffectKind { Damage, Heal, Shield, Buff, Summon, Leap, Push, Mana }
