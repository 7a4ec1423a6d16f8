namespace Mirevo.Client.Economy;

/// <summary>Shows awards that a paid pass would give, and the way to it.</summary>
public abstract class PassAwardsPopup<T> : UIClosableMenu<T> where T : PassAwardsPopup<T>
{
    /// <summary>What it is called in the statistics.</summary>
    protected abstract PassportEventViewType View { get; }

    /// <summary>What the player sees after closing it.</summary>
    protected abstract PassportEventViewType Behind { get; }

    /// <summary>To be shown first in the window that sells passes.</summary>
    protected virtual object? Offer => null;

    public void OnClickClose()
    {
        Close();
        BattlePassportMgr.Instance.SendPassportQuorrEvent(Behind, View);
    }

    public void OnClickUpPassport()
    {
        var offer = Offer;
        Close();
        UIBuyPassport.OpenFrom(View, offer);
    }

    /// <returns>Null without a template.</returns>
    protected static T? Make()
    {
        ShowPopup(BattlePassportMgr.GetResKey(typeof(T).Name), true);
        return HasInstance ? Instance : null;
    }
}
