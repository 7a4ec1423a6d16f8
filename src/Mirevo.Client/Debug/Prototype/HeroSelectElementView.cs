namespace Mirevo.Client.Debug;

/// <summary>A hero that can be taken, as often as one likes.</summary>
public class HeroSelectElementView : Component
{
    public Text m_heroShowName;
    public Button m_SelectButton;

    string _heroId = "";

    public void FreshView(string heroId) => m_heroShowName.Content = _heroId = heroId;

    protected override void HookStart() => m_SelectButton.OnClick.Add(() => BattleManager.Instance?.Own.CreatNewChessman(_heroId));
}
