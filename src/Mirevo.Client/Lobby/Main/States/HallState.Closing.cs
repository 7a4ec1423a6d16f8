namespace Mirevo.Client.Lobby;

public partial class HallState
{
    /// <summary>Closes everything that belongs to the lobby.</summary>
    static void CloseAll()
    {
        UIPopupTipsExt.DestroyInstance();
        UIHallSettlement.DestroyInstance();
        UIRanking.DestroyInstance();
        UIPopupRules.DestroyInstance();
        UIPopupAward.DestroyInstance();
        UIHallActNotice.DestroyInstance();
        UIPopupTimeDialog.DestroyInstance();
        UIPopupActPage.DestroyInstance();
        UIHallMatch.DestroyInstance();
        UIPopupDialog.DestroyInstance();
        UIChat.DestroyInstance();
        UIPopupTeamInvites.DestroyInstance();
        UIHallMallGeneral.DestroyInstance();
        UIPopupChangeLanguage.DestroyInstance();
        UIPopupChangeRoleVoice.DestroyInstance();
        UIHallShare.DestroyInstance();
        UIPopupTaskMode.DestroyInstance();
        UIPopupPlayerMenu.DestroyInstance();
        UIPopupPassportOpen.DestroyInstance();

        UIBPBuyLVPanel.OnClose();
        UIBuyPassport.OnClose();
        UIHallBattlePassport.DestroyInstance();
        UIPopupBootType.DestroyInstance();
        UIPopupPassportLvAward.DestroyInstance();

        ChatMgr.Instance.IsShowMarquee = false;
        ChatMgr.Instance.CleraData();

        UIPopupPhoneNumBind.DestroyInstance();
        UIToolBar.DestroyInstance();
        UIPopupWorldInvite.DestroyInstance();
        UIHallMain.DestroyInstance();
        UIHead.DestroyInstance();
        UIPopupMallBuy.DestroyInstance();
        UIPopupMallTips.DestroyInstance();

        Tween.KillAll();

        UIPopupFeedback.DestroyInstance();
        UIHallSignIn.DestroyInstance();
        UIPopupAccountBind.DestroyInstance();
        UIShare.DestroyInstance();
        UIPopupSpectator.DestroyInstance();
        UIPopupFaceTexture.DestroyInstance();
        PicDownloadMgr.Instance.ClearUrlSprite();
        UIPopupFaceLocalTexture.DestroyInstance();
        UIPopupPlayVideo.DestroyInstance();
        UIHallPicBookHeroPanel.DestroyInstance();
        UIHallSetUserName.DestroyInstance();

        CitySceneManager.DestroyInstance();
        CityRoleCamera.DestroyInstance();

        UIPopupPicSelection.DestroyInstance();
        UIHallSeasonEnd.DestroyInstance();
        UIHallSeasonStart.DestroyInstance();
        UIPopupFastCharge.DestroyInstance();
        UIPopupBagUseBox.DestroyInstance();
        UIPopupBagSellSelect.DestroyInstance();
        UIPopupBagPropsSelect.DestroyInstance();
        UIBagItemQuality.DestroyInstance();
        UIBagItemQualityAndType.DestroyInstance();
        UIHallMall.DestroyInstance();
        UIPopupFaceVideo.DestroyInstance();
        UIPopupCommunity.DestroyInstance();
        UIWorkshopGameRulePopup.DestroyInstance();
        UIPopupCommonOpenBox.DestroyInstance();
        UIHallRandomBox.DestroyInstance();
        UIHallBag.DestroyInstance();
    }
}
