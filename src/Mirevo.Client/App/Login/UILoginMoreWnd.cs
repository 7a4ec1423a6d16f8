namespace Mirevo.Client.App;

/// <summary>Ways to log in for which the screen has no room.</summary>
public class UILoginMoreWnd : Component
{
    public Button _CloseBtn;

    /// <summary>Each child is a button and bears the number of its channel as its name.</summary>
    public Node TransLoginBtns;

    protected override void HookWake() => _CloseBtn.OnClick.Add(() => Node.SetActive(false));

    protected override void HookEnable()
    {
        foreach (var button in TransLoginBtns.Children)
            button.SetActive(int.TryParse(button.Name, out var id) && AppUtil._moreChannelIds?.Contains(id) == true);
    }
}
