namespace Mirevo.Client.Battle;

/// <summary>A piece and where it comes to lie.</summary>
[Authored]
public class GuideCardConfig
{
    public uint EntityResId;

    /// <summary>The slot of the shop or the bench, or the column on the board.</summary>
    public int PosX;

    /// <summary>The row on the board.</summary>
    public int PosY;
}
