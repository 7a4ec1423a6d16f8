namespace Mirevo.Client.Social;

/// <summary>Lets the player filter the list of matches by mode and rank.</summary>
[ResourceConfig("UI/Templates/Common/UICommonChoosePanel"), AutoCreateSingleton]
public class UICommonChoosePanel : TemplateSingleton<UICommonChoosePanel>
{
    /// <summary>First the modes, then the ranks.</summary>
    public UIRadioGroup[] groups = [];

    public Button btn_close, btn_reset, btn_confirm;
    public Text title;

    /// <summary>Played each time the panel appears.</summary>
    public string soundRes = "Sound/UI/General_Window";

    object? _param;

    /// <summary>What is chosen again when the panel closes.</summary>
    (int Mode, int Rank) _kept;
    Action? _onConfirmEvent;

    /// <param name="arg">An array with a list of numbers for each group. Anything else is ignored.</param>
    /// <param name="onConfirm">Called after the choice was saved in <see cref="SpectatorMgr"/>.</param>
    public void OpenUI(object? arg, Action? onConfirm)
    {
        _param = arg;
        if (arg is not object?[] lists)
        {
            Log.Error("OpenUI error!");
            return;
        }
        if (lists.Length != groups.Length)
            return;
        _onConfirmEvent = onConfirm;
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

    static (int Mode, int Rank) Chosen
    {
        get => (SpectatorMgr.Instance._curMode, SpectatorMgr.Instance._curDan);
        set => (SpectatorMgr.Instance._curMode, SpectatorMgr.Instance._curDan) = value;
    }

    protected override void Uninitialize()
    {
        if (SpectatorMgr.HasInstance)
            Chosen = _kept;
    }

    protected override void Initialize()
    {
        _kept = Chosen;
        btn_close.OnClick.Add(DestroyInstance);
        btn_reset.OnClick.Add(() =>
        {
            SpectatorMgr.Instance.ResetModeDan();
            OpenUI(_param, _onConfirmEvent); // the list still needs to be notified
        });
        btn_confirm.OnClick.Add(() =>
        {
            _kept = Chosen;
            _onConfirmEvent?.Invoke();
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
