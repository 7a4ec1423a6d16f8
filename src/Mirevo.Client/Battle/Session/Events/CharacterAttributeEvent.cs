namespace Mirevo.Client.Battle;

/// <summary>A piece or a fighter has other items or another skill.</summary>
public struct CharacterAttributeEvent
{
    public enum Type { EquipChange, SkillChange }

    public PlayerPresentation PlayerPresenter;
    public Type DataType;

    /// <summary>The piece, or the tag of the fighter.</summary>
    public uint Handle;

    /// <summary>Only valid while the event is being raised; the filters deliver it later.</summary>
    public nint Pointer;

    /// <summary>The id of a new skill.</summary>
    public object? ExData;
}
