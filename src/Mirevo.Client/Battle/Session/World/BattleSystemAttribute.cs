namespace Mirevo.Client.Battle;

/// <summary>The first match creates the system and puts it into its group. Between matches it is disabled.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class BattleSystemAttribute : Attribute;
