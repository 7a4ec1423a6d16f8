namespace Mirevo.LocalServer.Features;

/// <summary>Points to the helper until the player has been there once.</summary>
sealed class HelpFeature : Feature
{
    public override void Register(Router router) =>
        router.On<CSReqOffHelpReddot, CSRspOffHelpReddot>((account, request, response) =>
        {
            account.Save.KnowsHelper = true;
            return RESULT.Success;
        });

    public override void AfterLogin(Account account)
    {
        if (!account.Save.KnowsHelper)
            account.Notify(CSMsgID.NtfOnHelpReddot, new CSNtfOnHelpReddot());
    }
}
