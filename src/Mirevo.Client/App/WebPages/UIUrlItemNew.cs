namespace Mirevo.Client.App;

/// <summary>A button that opens a web page.</summary>
public class UIUrlItemNew : UILink
{
    [Authored] string _hyperUrl = "";

    public override void Initialize() => Get<Button>()?.OnClick.Add(OnClickHyper);

    public void OnClickHyper()
    {
        if (_hyperUrl != "")
            AppUtil.OpenUrl(_hyperUrl, 0);
    }
}
