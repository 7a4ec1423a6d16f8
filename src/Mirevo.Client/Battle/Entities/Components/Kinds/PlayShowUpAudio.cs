namespace Mirevo.Client.Battle;

/// <summary>The piece that greets the player next.</summary>
public struct PlayShowUpAudio : IEntityData
{
    public Entity targetEntity;
}
