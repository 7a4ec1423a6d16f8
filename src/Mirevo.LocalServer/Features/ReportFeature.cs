using Mirevo.LocalServer.Reports;

namespace Mirevo.LocalServer.Features;

/// <summary>Hands out the key with which clients encrypt what they report about others.</summary>
sealed class ReportFeature(ReportBox reports) : Feature
{
    public override void Register(Router router) { }

    public override void FillLogin(Account account, CSRspLogin login) => login.CliReportPublishKey = reports.PublicKey;
}
