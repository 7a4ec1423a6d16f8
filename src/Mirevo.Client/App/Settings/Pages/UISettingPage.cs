namespace Mirevo.Client.App;

/// <summary>Base of the settings pages, which are used both in the lobby and in battles, with different backgrounds.</summary>
public abstract class UISettingPage : UIAttach
{
    const string Ground = "ui_sz_an_db";

    /// <summary>For pages with changes that have to be saved.</summary>
    /// <param name="leave">Goes on once the player has decided.</param>
    /// <returns>False if there is nothing to ask.</returns>
    public virtual bool AskBeforeLeaving(Action leave) => false;

    /// <summary>Called whenever the page appears, because values may have changed elsewhere.</summary>
    protected abstract void Show();

    protected override void HookEnable()
    {
        base.HookEnable();
        Show();
    }

    protected static void Wire(SwitchButton button, Action<int> onChange)
    {
        SetGround(button);
        button.StateChangeCallback += onChange;
    }

    protected static void Wire(TabButtonGroup buttons, Action<int> onClick)
    {
        SetGround(buttons);
        buttons.TabClickEvent.Add(index =>
        {
            if (index != buttons.CurIndex)
                onClick(index);
        });
    }

    static void SetGround(Component control) => control.Get<Image>().SetSpriteDynamic(OnlineState.InMatch ? Ground + "_2" : Ground);
}
