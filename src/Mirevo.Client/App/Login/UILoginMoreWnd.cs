namespace Mirevo.Client.App;

/// <summary>More login buttons, for channels that don't fit on the login screen.</summary>
public class UILoginMoreWnd : Component
{
    public Button _CloseBtn;

    /// <summary>Each child is a button named after the number of its channel.</summary>
    public Node TransLoginBtns;

    protected override void HookWake() => _CloseBtn.OnClick.Add(() => Node.SetActive(false));

    protected override void HookEnable()
    {
        foreach (var button in TransLoginBtns.Children)
            button.SetActive(int.TryParse(button.Name, out var id) && AppUtil._moreChannelIds?.Contains(id) == true);
    }
}
