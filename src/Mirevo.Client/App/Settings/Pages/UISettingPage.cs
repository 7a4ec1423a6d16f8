namespace Mirevo.Client.App;

/// <summary>Base of the settings pages, which are used both in the lobby and in battles, with different backgrounds.</summary>
public abstract class UISettingPage : UIAttach
{
    const string Ground = "ui_sz_an_db";

    protected UILink Links => field ??= Get<UILink>()!;

    /// <summary>Called whenever the page appears, because values may have changed elsewhere.</summary>
    protected abstract void Show();

    protected override void HookEnable()
    {
        base.HookEnable();
        Show();
    }

    /// <summary>Finds a switch by name and adds a callback.</summary>
    protected SwitchButton Switch(string name, Action<int> onChange)
    {
        var found = Grounded<SwitchButton>(name);
        found.StateChangeCallback += onChange;
        return found;
    }

    /// <inheritdoc cref="Switch"/>
    protected TabButtonGroup Options(string name, Action<int> onClick)
    {
        var found = Grounded<TabButtonGroup>(name);
        found.TabClickEvent.Add(index =>
        {
            if (index != found.CurIndex)
                onClick(index);
        });
        return found;
    }

    protected Slider Slider(string name, Action<float> onChange)
    {
        var found = Links.Get<Slider>(name);
        found.OnChanged.Add(onChange);
        return found;
    }

    T Grounded<T>(string name) where T : Component
    {
        Links.Get<Image>(name).SetSpriteDynamic(BattleState2.IsInstanceActive ? Ground + "_2" : Ground);
        return Links.Get<T>(name);
    }
}
