/*
 * Shows small indicators: progress bars, red points with numbers, battery and network corners,
 * chances, medals and a victory message. Fill gives each one fixed sample values through Count,
 * Show and Praise. The steps then trigger a cooldown, the next medal, another victory, the help or
 * a full bar. Only the medal and the number of victories are remembered between presses.
 */
namespace Mirevo.Desktop;

sealed class SignsPage : GalleryPage
{
    int _medal, _victories = 3;

    protected override void Fill()
    {
        Link.Get("Bar")!.Get<UIImageProgressTween>()!.FreshValue(.7f);
        Link.Get("SmallBar")!.Get<UIImageProgressTween>()!.FreshValueNoTween(.12f);
        Count("Mails", 7);
        Count("Gifts", 240);
        Show("Good", battery: .8f, ping: 32);
        Show("Low", battery: .15f, ping: 240);
        Show("Mobile", battery: .5f, ping: null);
        Link.Get("Edge")!.Get<Slider>()!.Value = .4f;
        UINotchHelpView.OpenUI(Link.Get("EdgeHelp")!);
        Link.Get("Chances")!.Get<UITextValueElement>()!.SetValue("40%", "33%", "20%", "6%", "1%");
        Praise();

        Step("Cool down", () => Link.Get("Cooling")!.Get<UIButtonCD>()!.Enter());
        // Goes through 0 to 3. The field starts at 0, so the first press shows image 1 and the
        // fourth returns to 0.
        Step("Next medal", () => Link.Get("Medal")!.Get<UIImageSwitch>()!.SetImage(_medal = (_medal + 1) % 4));
        Step("Another victory", Praise);
        Step("Help", () => Link.Get("EdgeQuestion")!.Get<Button>()!.Press());
        Step("Full bar", () => Link.Get("Bar")!.Get<UIImageProgressTween>()!.FreshValue(1));
    }

    void Praise()
    {
        // The third argument is a whole-number division: 3 victories give 0, and 5 to 9 give 1.
        // Fill has already shown 3, so the first press of the step shows 4.
        Link.Get("Praise")!.Get<UIWinToolTips>()!.Init("victories in a row", _victories, _victories / 5, openCanvas: false);
        _victories++;
    }

    void Count(string id, int count)
    {
        var point = Link.Get(id)!.Get<UINumberRedPoint>()!;
        point.Callback = new IntCallback();
        // The callback finds its method by name on a target object, so a small object holds the
        // number for each point.
        point.Callback.SetMethod(null, new Counter(count), nameof(Counter.Count), dynamic: false);
        point.Refresh();
    }

    /// <summary>
    /// A null ping stands for mobile data: the corner then shows charging and hides both the ping
    /// and the Wi-Fi sign. A battery of .2 or less sets the power state, as .15 does for "Low".
    /// </summary>
    void Show(string id, float battery, int? ping)
    {
        var corner = Link.Get(id)!.Get<UIPowerWifiControl>()!;
        corner.PowerStatus.SetPowerState(battery <= .2f);
        corner.PowerStatus.SetIsCharging(ping is null);
        corner.PowerStatus.SetPowerProgress(battery);
        corner.TxtPing.Node.SetActive(ping is not null);
        corner.FreeFlowWifiStatus.Node.SetActive(ping is null);
        if (ping is { } known)
            corner.ShowPing(known);
        corner.Enabled = false; // it would hide itself, because there is no battle
    }

    sealed class Counter(int count) : EngineObject
    {
        public int Count() => count;
    }
}
