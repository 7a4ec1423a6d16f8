namespace Mirevo.Client.Battle;

/// <summary>The effect of a buff is put on whoever has it, once.</summary>
public struct JuYaEffectInfoData : IEntityData;
