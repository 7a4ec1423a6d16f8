namespace Mirevo.LocalServer.Features;

/// <summary>What a player has in use of each kind: one thing, or several expressions.</summary>
sealed partial class BagFeature
{
    IEnumerable<uint> InUse(LocalSave save, MultiConfigData rule)
    {
        if (rule.Type == ITEMTYPE.Emotion)
            return Expressions(save, rule);
        var player = save.Base;
        if (rule.MinSetCount == 0 && player.CurShowItems.GetValueOrDefault((uint)rule.Type) == 0)
            return []; // others see none either
        var shown = rule.Type switch
        {
            ITEMTYPE.ChessPlayerModel => player.ChessPlayer,
            ITEMTYPE.Scene => player.Scene,
            ITEMTYPE.HeadPic => player.HeadPic,
            ITEMTYPE.ChessEffects => player.DamageEffect,
            ITEMTYPE.ChatBubble => player.ChatBubble,
            _ => player.CurShowItems.GetValueOrDefault((uint)rule.Type),
        };
        return shown != 0 ? [shown] : Owned(save, rule.Type).Take(1);
    }

    /// <summary>Until the player chooses, all that there is room for.</summary>
    IEnumerable<uint> Expressions(LocalSave save, MultiConfigData rule)
    {
        var chosen = save.Expressions.Where(id => save.CountOf(id) > 0).ToList();
        return (chosen.Count > 0 ? chosen : Owned(save, ITEMTYPE.Emotion)).Take((int)rule.MaxSetCount);
    }

    /// <summary>Takes the place of the oldest if there is no other.</summary>
    void UseExpression(LocalSave save, uint id) => ChangeExpressions(save, (used, rule) =>
    {
        used.Remove(id);
        used.RemoveRange(0, Math.Max(0, used.Count + 1 - (int)rule.MaxSetCount));
        used.Add(id);
        return true;
    });

    RESULT HideExpression(LocalSave save, uint id) =>
        ChangeExpressions(save, (used, rule) => used.Count > rule.MinSetCount && used.Remove(id)) ? RESULT.Success : RESULT.ExceedTheLimit;

    bool ChangeExpressions(LocalSave save, Func<List<uint>, MultiConfigData, bool> change)
    {
        var rule = tables.Worn.Datas.FirstOrDefault(row => row.Type == ITEMTYPE.Emotion)
            ?? new MultiConfigData { MinSetCount = 1, MaxSetCount = 1 };
        var used = Expressions(save, rule).ToList();
        if (!change(used, rule))
            return false;
        save.Expressions.Clear();
        save.Expressions.Add(used);
        return true;
    }
}
