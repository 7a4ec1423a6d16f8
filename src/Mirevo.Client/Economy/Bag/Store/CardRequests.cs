/*
 * Spends trial and bonus cards through the server. UseTrial and UseBonus first turn down what can
 * be judged here, then ask; nothing in the bag changes until the answer comes. The answer takes
 * the spent cards out, applies the effect and only then notifies, so listeners see the finished
 * state. The ends of bonuses are kept per card id in the player's info, where IsRunning reads
 * them.
 */
namespace Mirevo.Client.Economy;

/// <summary>Uses trial and bonus cards.</summary>
sealed class CardRequests(BagDataMgr bag)
{
    /// <summary>The player has for good what the card lends; of skins, the whole series.</summary>
    public static bool IsUseless(uint trial) => CfgDataMgr.Instance.GetPropInfoCfgInfo(trial) is { } card
        && (card.ExperienceType == EXPERIENCE_TYPE.Skin
            ? ChessSkinManager.Instance.GetSkinSeriesDataBySeriesId(card.ExperienceTargetId)?.SkinIds
                .All(BagDataMgr.Instance.IsOwnedForGood) == true
            : BagDataMgr.Instance.IsOwnedForGood(card.ExperienceTargetId));

    public void UseTrial(uint id, uint count)
    {
        // An unknown series has to stop here, because IsUseless returns false for it and the
        // request would go out.
        if (CfgDataMgr.Instance.GetPropInfoCfgInfo(id) is not { } card || card.ExperienceType == EXPERIENCE_TYPE.Skin
            && ChessSkinManager.Instance.GetSkinSeriesDataBySeriesId(card.ExperienceTargetId) == null)
            return;
        // Checked before asking, so that no card is spent on something owned for good.
        if (IsUseless(id))
        {
            UIPopupTips.ShowLocalized("Bag_Tips_SkinComment");
            return;
        }
        Hall.Ask(new CSReqUseExperienceCard { Id = id, Count = count }, (CSRspUseExperienceCard trial) =>
        {
            BeginTrial(card.ExperienceType, trial);
            bag.NotifyDataChange();
        }, once: true);
    }

    public void UseBonus(uint id, uint count)
    {
        if (count == 0)
        {
            Log.Error($"Nothing to use of the bonus card {id}.");
            return;
        }
        Hall.Ask(new CSReqUseBonusCard { ItemId = id, Count = count }, (CSRspUseBonusCard bonus) =>
        {
            AwardConsumeHandler.Consume(bonus.Consumes);
            // The end is filed under the id of the first card consumed, or under the requested id
            // if the answer lists none.
            BeginBonus(bonus.Type, bonus.Consumes.FirstOrDefault()?.Id ?? id, bonus.ExpiredTime);
            bag.NotifyDataChange();
            UIPopupTips.ShowLocalized("Bag_33");
        }, once: true);
    }

    /// <param name="end">In server time.</param>
    public static void BeginBonus(ITEMTYPE type, uint id, long end)
    {
        var player = SelfPlayerInfo.PlayerInfo;
        if (type == ITEMTYPE.CandyBonusCard)
            player.candyBonus[id] = end;
        else if (type == ITEMTYPE.ExpBonusCard)
            player.expBonus[id] = end;
    }

    public static bool IsRunning(IDictionary<uint, long> bonuses, out long end)
    {
        // Max throws on an empty collection, hence the 0. With ends 100 and 250, end is 250:
        // running at 249, over at 250.
        end = bonuses.Count > 0 ? bonuses.Values.Max() : 0;
        return end > Util.GetSvrUtcTime();
    }

    void BeginTrial(EXPERIENCE_TYPE type, CSRspUseExperienceCard trial)
    {
        AwardConsumeHandler.Consume(trial.Consumes);
        if (type == EXPERIENCE_TYPE.Skin)
        {
            ChessSkinManager.Instance.UpdateSeriesExpire(trial);
            bag.LentDlg.Invoke(trial, null);
        }
        else if (type == EXPERIENCE_TYPE.Card)
        {
            // Has to come before the lookup, which finds the lent goods in the bag to equip and
            // announce them.
            bag.AddGoods(new CSDTItem { Id = trial.TargetId, Count = 1, SurviveTime = trial.SurviveTime });
            if (bag.Owned.Find(trial.TargetId) is not { } lent)
                return;
            bag.TryToAutoEquip(lent.Type, lent.ID);
            bag.LentDlg.Invoke(trial, lent);
        }
    }
}
