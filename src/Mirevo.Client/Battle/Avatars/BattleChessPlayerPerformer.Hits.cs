namespace Mirevo.Client.Battle;

public sealed partial class BattleChessPlayerPerformer
{
    /// <summary>Seconds.</summary>
    const float HitEffectTime = 3, HudTime = 3;

    /// <summary>Puts numbers above the bar.</summary>
    const float NumberLift = .5f;

    /// <summary>How long it flies, in seconds.</summary>
    const float LossFlight = 1.2f;

    const string HealthLoss = "Effect/Templates/UI:ui_health_loss";
    const string SpeechBubble = "Effect/Templates/UI:ui_qishouBB_dakai";
    const float SpeechTime = 1.3f;

    /// <summary>A blow has arrived.</summary>
    /// <param name="point">Where the hit is seen.</param>
    /// <param name="comboBreak">A long streak has ended with it.</param>
    public void BeHit(StrikeLook look, Node point, bool comboBreak, int loseHp, bool isHeard)
    {
        if (Model == null || !Area.Visible)
            return;
        var config = BattleConfig.Instance;
        if (isHeard)
            AudioManager.Instance.PlaySound(config.PlayerBeAttackRes?.AudioRes, 1, AudioGroupType.Effect);
        Area.ShowEffect(look.Hit, HitEffectTime, point, 1);
        if (comboBreak)
            Area.ShowEffect(config.WinComobBreakRes, Model);
        if (Area.CampId == Player.CampId && loseHp != 0)
            ShowDecHp(loseHp);
        RefreshModelScale();
    }

    /// <summary>Shows how much health it has lost, and how much is left.</summary>
    public void ShowDecHp(int decHp)
    {
        if (Model == null)
            return;
        _hud ??= ChessPlayerHud.Alloc(Player, false, _rootNode!);
        if (_hud != null)
        {
            _hud.Node.LocalScale = Area.ChessPlayerRoot.LocalScale;
            LiftToHead(_hud);
            _hud.RefreshValue();
            _hud.DelayHide(HudTime);
        }
        var head = GetAttachNode(EffectAttachPos.Hud) ?? Model;
        FloatText.Begin("-" + decHp.ToCachedString(), Area.ArtRoot, head.Position - Area.ArtRoot.Position + new Vector3(0, NumberLift, 0));
        SendLoss(head.Position);
    }

    /// <summary>The loss flies to the player's portrait in the list.</summary>
    void SendLoss(Vector3 from)
    {
        const float Swell = 1.3f, SwellTime = .35f;
        if (!UIBattleEffectRoot.HasInstance || !UIBattlePlayerPanel.HasInstance
            || UIBattlePlayerPanel.Instance.BattlePlayerSimpleList.Find(
                row => row.Player == Player)?.IconPoint is not { ActiveInTree: true } head)
            return;
        FXMoveTrail.Create(HealthLoss, UIBattleEffectRoot.Instance.Node, UIBattleHelper.PlaceOnScreen(from), head.Position, null);
        Scheduler.Instance.AddSingleTask(() =>
        {
            if (head.IsDestroyed)
                return;
            head.LocalScale = new Vector3(Swell);
            Tween.Scale(head, 1, SwellTime);
        }, LossFlight);
    }

    /// <summary>Whether the avatar is heard: the own one, guests, and the one of the player being watched.</summary>
    public bool CheckCanPlayerSound() =>
        Player == BattleLogicHelper.HostPlayer || Player.CampId != Area.CampId
        || Player.ID == Area.ID && Player == BattleLogicHelper.LockPlayer;

    void PlayWinSound()
    {
        if (!Area.Visible || Model == null || !CheckCanPlayerSound())
            return;
        var voice = Role?.Config?.GetRandomWinVoiceAudio(Random.Shared.Next());
        if (string.IsNullOrEmpty(voice) || !AudioManager.Instance.AudioNode.ActiveSelf
            || GetAttachNode(EffectAttachPos.Hud) is not { } head)
            return;
        Area.ShowEffect(SpeechBubble, SpeechTime, head, 1);
        AudioManager.Instance.PlaySound(voice, AudioGroupType.RoleVoice);
    }
}
