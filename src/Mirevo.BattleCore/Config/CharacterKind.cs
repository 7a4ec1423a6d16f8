namespace Mirevo.BattleCore;

public enum CharacterKind { Hero = 1, Summoned = 2, Creep = 3 }
