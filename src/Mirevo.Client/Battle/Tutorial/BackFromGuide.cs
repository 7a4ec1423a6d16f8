namespace Mirevo.Client.Battle;

/// <summary>The back key leaves the tutorial. Other matches have their own buttons for that.</summary>
sealed class BackFromGuide : Singleton<BackFromGuide>, IPlayerData
{
    public override void Initialize() => When(PlatformBridge.BackInMatch, AskToLeaveGuide);

    static void AskToLeaveGuide()
    {
        if (BattleLoadingState2.IsInstanceActive || !GuideManager.IsGuide)
            return;
        AudioManager.Instance.PlaySound("Sound/UI/leavecheeseboard", 1, AudioGroupType.Effect);
        UIPopupDialog.Open2(Localization.GetText("Common_Prompt"), Localization.GetText("Battle_GuideFinish_1"),
            Localization.GetText("Battle_GuideFinish_2"), Localization.GetText("Battle_GuideFinish_3"), static button =>
            {
                if (button == ButtonType.Button1)
                    GuideManager.Instance.LeaveGuide();
            });
    }
}
