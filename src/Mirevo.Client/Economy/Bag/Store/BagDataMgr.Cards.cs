namespace Mirevo.Client.Economy;

/// <summary>Requests that use trial and bonus cards.</summary>
public partial class BagDataMgr
{
    public void ReqUseGoodsExp(uint id, uint cnt)
    {
        if (CfgDataMgr.Instance.GetPropInfoCfgInfo(id) is not { } card)
            return;
        var isSkin = card.ExperienceType == EXPERIENCE_TYPE.Skin;
        var series = isSkin ? ChessSkinManager.Instance.GetSkinSeriesDataBySeriesId(card.ExperienceTargetId) : null;
        if (isSkin && series == null)
            return;
        if (series?.SkinIds.All(IsOwnedForGood) ?? IsOwnedForGood(card.ExperienceTargetId))
        {
            UIPopupTips.ShowLocalized("Bag_Tips_SkinComment");
            return;
        }
        Hall.Ask(new CSReqUseExperienceCard { Id = id, Count = cnt }, (CSRspUseExperienceCard trial) =>
        {
            BeginTrial(card.ExperienceType, trial);
            NotifyDataChange();
        }, once: true);
    }

    public void ReqUseGoodsBonus(uint id, uint count)
    {
        if (count == 0)
        {
            Log.Error($"Nothing to use of the bonus card {id}.");
            return;
        }
        Hall.Ask(new CSReqUseBonusCard { ItemId = id, Count = count }, (CSRspUseBonusCard bonus) =>
        {
            AwardConsumeHandler.Consume(bonus.Consumes);
            UpdatePropsUseBuff(bonus.Type, bonus.Consumes.FirstOrDefault()?.Id ?? id, bonus.ExpiredTime);
            NotifyDataChange();
            UIPopupTips.ShowLocalized("Bag_33");
        }, once: true);
    }

    /// <param name="time">When the bonus ends, in server time.</param>
    public void UpdatePropsUseBuff(ITEMTYPE type, uint id, long time)
    {
        var player = SelfPlayerInfo.PlayerInfo;
        if (type == ITEMTYPE.CandyBonusCard)
            player.candyBonus[id] = time;
        else if (type == ITEMTYPE.ExpBonusCard)
            player.expBonus[id] = time;
    }

    void BeginTrial(EXPERIENCE_TYPE type, CSRspUseExperienceCard trial)
    {
        AwardConsumeHandler.Consume(trial.Consumes);
        if (type == EXPERIENCE_TYPE.Skin)
        {
            ChessSkinManager.Instance.UpdateSeriesExpire(trial);
            UIPopupUseExp.OpenUI(trial);
        }
        else if (type == EXPERIENCE_TYPE.Card)
        {
            AddGoods(new CSDTItem { Id = trial.TargetId, Count = 1, SurviveTime = trial.SurviveTime });
            if (GetGoodsData(trial.TargetId) is not { } lent)
                return;
            TryToAutoEquip(lent.Type, lent.ID);
            UIPopupUseExp.OpenUI(lent);
        }
    }
}
