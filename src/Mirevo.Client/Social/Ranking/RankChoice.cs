namespace Mirevo.Client.Social;

/// <summary>A mode or a scope to choose.</summary>
public class RankChoice : UILink
{
    public Node picChoose;
    public Text textDes;

    Action? _click;

    public void Init(string key, bool isChosen, Action click)
    {
        textDes.Content = Localization.GetText(key);
        picChoose.SetActive(isChosen);
        _click = click;
    }

    public void OnClick() => _click?.Invoke();
}
