namespace Mirevo.Client.Battle;

/// <summary>The synergies of a piece, above it.</summary>
[Pending]
public class UITotemMountElement : Component
{
    public void FreshView(UIChessData cardData) { }

    public void ClearView() { }
}
