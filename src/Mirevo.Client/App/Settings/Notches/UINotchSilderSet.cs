namespace Mirevo.Client.App;

/// <summary>The slider for the notch. The settings page sets its value and saves the player's choice.</summary>
public class UINotchSilderSet : Component
{
    const float Step = .02f;

    /// <summary>The highest number shown to the player.</summary>
    const int Shown = 50;

    public Slider Slider_Notch;
    public TextGraphic Text_CurValue;
    [Optional] public Node? Obj_HelpView;
    [Optional] public Button? Button_Help;

    (int Value, string Language)? _told;

    public void OnClickAddButton() => Slider_Notch.Value += Step;

    public void OnClickReduceButton() => Slider_Notch.Value -= Step;

    protected override void HookWake()
    {
        if (Obj_HelpView != null)
            Obj_HelpView.SetActive(false);
        Button_Help?.OnClick.Add(() => Obj_HelpView?.SetActive(!Obj_HelpView.ActiveSelf)); // the only way to close it
    }

    protected override void HookLateUpdate()
    {
        var now = ((int)(Slider_Notch.Value * Shown + .001f), Localization.CurrentLanguage); // prevents rounding down to the previous step
        if (_told == now)
            return;
        _told = now;
        Text_CurValue.Content = Localization.GetText("Setting_Notch_04", now.Item1);
    }
}
