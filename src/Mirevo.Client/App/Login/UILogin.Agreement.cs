/*
 * Holds the login back until the visible terms are accepted, and keeps the acceptance in Prefs.
 * InitAgreements reads the stored toggles, OnClickToggle writes them, and LoginWithChannel asks
 * CheckAgreements before it goes on. If a toggle is still open, AskToAgree shows a dialog whose
 * first button ticks the toggles and calls LoginWithSelected, which passes through the same check
 * again. The Orsk channel uses one toggle of its own, the others use two.
 */
namespace Mirevo.Client.App;

/// <summary>The terms to accept before logging in. Not every edition has them.</summary>
public partial class UILogin
{
    const string OrskKey = "ToggleOrsk", PrivacyKey = "TogglePrivacy", ServiceKey = "ToggleService";

    public Toggle TogService;
    public Toggle TogPrivace;
    public Toggle TogOrsk;
    public UIUrlItem uiUrlItemService;
    public UIUrlItem uiUrlItemPrivacy;

    /// <summary>The player still has terms to accept.</summary>
    public bool IsAgreementOpen => IsOpen(TogService) || IsOpen(TogPrivace);

    public void OnClickToggle()
    {
        // Without this, a change raised while InitAgreements sets TogPrivace would store
        // TogService before its own saved value had been read.
        if (!_inited)
            return;
        if (OrskParam.IsOrskChannel)
            Store(OrskKey, TogOrsk);
        else
        {
            Store(PrivacyKey, TogPrivace);
            Store(ServiceKey, TogService);
        }
        Prefs.Save();
    }

    public void ReadTerms() => uiUrlItemService.OnClickHyper();

    public void ReadPrivacy() => uiUrlItemPrivacy.OnClickHyper();

    void InitAgreements()
    {
        foreach (var toggle in (ReadOnlySpan<Toggle>)[TogOrsk, TogPrivace, TogService])
            toggle.OnChanged.Add(_ => OnClickToggle());
        if (OrskParam.IsOrskChannel)
        {
            TogOrsk.IsOn = Prefs.GetInt(OrskKey) == 1;
            return;
        }
        TogPrivace.IsOn = Prefs.GetInt(PrivacyKey) == 1;
        TogService.IsOn = Prefs.GetInt(ServiceKey) == 1;
    }

    /// <summary>Called again when the language changes, because each has its own pages.</summary>
    void LinkAgreements()
    {
        uiUrlItemService.InitUI($"{LoginPages.TermsOfService}|{Localization.GetText("Region_TermsOfService")}");
        uiUrlItemPrivacy.InitUI($"{LoginPages.PrivacyPolicy}|{Localization.GetText("Region_TermsOfPrivacy")}");
    }

    /// <summary>Returns whether the login can continue; if not, asks the player to accept the terms.</summary>
    bool CheckAgreements()
    {
        if (OrskParam.IsOrskChannel)
        {
            if (!IsOpen(TogOrsk))
                return true;
            AskToAgree("Region_AgreePrivacyService");
            return false;
        }
        if (!IsAgreementOpen)
            return true;
        // With both toggles visible the text names both terms, even if one of them is already
        // ticked.
        AskToAgree(TogService.Node.ActiveInTree && TogPrivace.Node.ActiveInTree ? "Region_AgreePrivacyService" : "Region_AgreeToContinue");
        return false;
    }

    void AskToAgree(string text) => UIPopupDialog.Open2(Localization.GetText("Region_Notice"), Localization.GetText(text),
        Localization.GetText("Region_Enter"), Localization.GetText("Region_Back"), button =>
        {
            // The second button refuses and gets a hint; closing the dialog in another way does
            // nothing.
            if (button != ButtonType.Button1)
            {
                if (button == ButtonType.Button2)
                    UIPopupTips.Show(Localization.GetText("Region_AgreeToContinue"));
                return;
            }
            if (OrskParam.IsOrskChannel)
                TogOrsk.IsOn = true;
            else
                TogPrivace.IsOn = TogService.IsOn = true;
            // Stores the ticks directly, so that saving doesn't depend on the assignments raising
            // OnChanged.
            OnClickToggle();
            LoginWithSelected();
        });

    /// <summary>
    /// A hidden toggle asks for nothing, so an edition without terms passes the check.
    /// </summary>
    static bool IsOpen(Toggle toggle) => toggle.Node.ActiveInTree && !toggle.IsOn;

    static void Store(string key, Toggle toggle) => Prefs.SetInt(key, toggle.IsOn ? 1 : 0);
}
