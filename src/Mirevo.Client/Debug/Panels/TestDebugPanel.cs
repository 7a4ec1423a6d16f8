namespace Mirevo.Client.Debug;

/// <summary>Hides the shop of the match, for a free view of the board.</summary>
public class TestDebugPanel : DebugPanel
{
    protected override void Init()
    {
        AddButton("Debug_HideShop", "", static _ => UIHeroSelectPanel.Instance?.Node.SetActive(false));
        AddButton("Debug_ShowShop", "", static _ => UIHeroSelectPanel.Instance?.Node.SetActive(true));
    }
}
