namespace Mirevo.Client.Battle;

/// <summary>On what shows a thing: the <see cref="ShowState"/> that has been applied.</summary>
public struct PerformerResShowState : IEntityData
{
    public byte showVersion;
}
