namespace Mirevo.Client.Battle;

/// <summary>The cards to show, and which one comes first.</summary>
public class ShowHeroCardItemData
{
    public List<ChessCardRes>? ListChessRes;
    public ChessCardRes? CurCardRes;

    /// <summary>The page that shows them.</summary>
    public uint Attach;

    /// <summary>Stage of the current skin; 0 for none.</summary>
    [Pending]
    public int SkinStage => 0;

    /// <summary>The hero stands on a plate.</summary>
    [Pending]
    public bool ShowTheBase => true;

    /// <summary>The player owns the hero, or the skin.</summary>
    [Pending]
    public bool IsUnLock => true;

    /// <summary>Resource key of the model in its current skin.</summary>
    [Pending]
    public string GetModelPath => "";
}
