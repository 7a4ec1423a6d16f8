namespace Mirevo.Client.Framework;

/// <summary>Lets the player choose which matches are listed: a mode and a rank.</summary>
[ResourceConfig("UI/Templates/Common/UICommonChoosePanel"), AutoCreateSingleton]
public class UICommonChoosePanel : TemplateSingleton<UICommonChoosePanel>
{
    /// <summary>Modes, then ranks.</summary>
    public UIRadioGroup[] groups = [];

    public Button btn_close, btn_reset, btn_confirm;
    public Text title;

    /// <summary>Heard each time the panel appears.</summary>
    public string soundRes = "Sound/UI/General_Window";

    object? param;
    Action? onConfirmEvent;

    /// <param name="arg">An array with a list of numbers for each group; anything else changes nothing.</param>
    /// <param name="onConfirm">The choice is made; <see cref="SpectatorMgr"/> has it.</param>
    public void OpenUI(object? arg, Action? onConfirm)
    {
        param = arg;
        if (arg is not object?[] lists)
        {
            Log.Error("OpenUI error!");
            return;
        }
        if (lists.Length != groups.Length)
            return;
        onConfirmEvent = onConfirm;
        for (var i = 0; i < groups.Length; i++)
        {
            if (lists[i] is not List<int> values)
            {
                Log.Error("OpenUI error!");
                return;
            }
            groups[i].RefreshGroup([.. values.Cast<object>()]);
            if (i <= 1)
                groups[i].OnClickChildByIndex(values.IndexOf(i == 0 ? SpectatorMgr.Instance._curMode : SpectatorMgr.Instance._curDan));
        }
    }

    protected override void Initialize()
    {
        btn_close.OnClick.Add(DestroyInstance);
        btn_reset.OnClick.Add(() =>
        {
            SpectatorMgr.Instance.ResetModeDan();
            OpenUI(param, onConfirmEvent); // the list still has to hear of it
        });
        btn_confirm.OnClick.Add(() =>
        {
            onConfirmEvent?.Invoke();
            DestroyInstance();
        });
        title.Content = Localization.GetText("UIBattle_Info_24");
    }

    protected override void HookEnable()
    {
        if (soundRes != "" && AudioManager.HasInstance)
            AudioManager.Instance.PlaySound(soundRes, AudioManager.Instance.AudioListenerNode, 1, AudioGroupType.Effect);
    }
}
