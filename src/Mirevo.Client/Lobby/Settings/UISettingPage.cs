namespace Mirevo.Client.Lobby;

/// <summary>Base of the pages of options. The same pages lie in a window of the lobby and in one of the battle, each with its own ground.</summary>
public abstract class UISettingPage : UIAttach
{
    const string Ground = "ui_sz_an_db";

    protected UILink Links => field ??= Get<UILink>()!;

    /// <summary>Each time the page is seen: what is stored may have changed elsewhere.</summary>
    protected abstract void Show();

    protected override void HookEnable()
    {
        base.HookEnable();
        Show();
    }

    /// <summary>A switch that stands on a ground of its own.</summary>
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
        var found = Links.Get<Slider>(name)!;
        found.OnChanged.Add(onChange);
        return found;
    }

    T Grounded<T>(string name) where T : Component, new()
    {
        Links.Get<Image>(name)!.SetSpriteDynamic(BattleState2.IsInstanceActive ? Ground + "_2" : Ground);
        return Links.Get<T>(name)!;
    }
}
