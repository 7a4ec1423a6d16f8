using System.Security.Cryptography;

namespace Mirevo.LocalServer.Features;

/// <summary>Opens a lobby link, says which resources the client should have, and keeps links alive.</summary>
sealed class SessionFeature(Addresses addresses, CupCalendar cups, MapService maps, ServerOptions options) : Feature
{
    const string TablesVersion = "1";

    readonly uint _serverId = (uint)RandomNumberGenerator.GetInt32(1, int.MaxValue);

    public override void Register(Router router)
    {
        router.OnLink<CSReqHeart, CSRspHeart>((_, request, response) =>
        {
            response.Time = request.Time;
            return RESULT.Success;
        });
        router.OnLink<CSReqApplyHallServer, CSRspApplyHallServer>(OpenLobby);
        router.OnLink<CSReqVersionCheck, CSRspVersionCheck>((link, _, response) =>
        {
            link.MapsId ??= "mirevo-" + RandomNumberGenerator.GetHexString(16);
            response.ZoneCdn = response.ZoneSlaveCdn = addresses.Files;
            (response.PlatUrl, response.PlatAppId, response.PlatAppSecret) = (maps.Url + "/", link.MapsId, maps.KeyOf(link.MapsId));
            return RESULT.Success;
        });
        router.OnLink<CSReqResourceVersionCheck, CSRspResourceVersionCheck>((_, _, response) =>
        {
            response.ResourceVersion = options.Resources;
            response.Cdn = response.SlaveCdn = options.ResourceAddress;
            return RESULT.Success;
        });
        router.OnLink<CSReqGDCommonBin, CSRspGDCommonBin>((_, _, response) =>
        {
            response.PvpResourceVersion = TablesVersion;
            response.Bins.Add(
                cups.Files.Select(file => new CSDTGDCommonBin { Name = file.Name, Md5Sum = file.Md5Sum, ConfTyp = file.ConfTyp }));
            return RESULT.Success;
        });
        router.OnLink<CSReqGDCommonBinData, CSRspGDCommonBinData>((_, request, response) =>
        {
            response.Bins.Add(cups.Files.Where(file => file.Name == request.FileNames));
            return RESULT.Success;
        });
        router.OnLink<CSReqGetLanguageData, CSRspGetLanguageData>(Accept);
        router.OnLink<CSReqProbeNetDelay, CSRspProbeNetDelay>(Accept);
        router.OnLink<CSReqPingTest, CSRspPingTest>((link, _, _) => link.TryOpen(LinkRole.Probe) ? RESULT.Success : RESULT.Fail);
    }

    RESULT OpenLobby(Link link, CSReqApplyHallServer request, CSRspApplyHallServer response)
    {
        if (!link.TryOpen(LinkRole.Lobby))
            return RESULT.Fail;
        var key = RandomNumberGenerator.GetBytes(CsMsgCryptor.KeyLength);
        response.Key = ByteString.CopyFrom(key);
        response.ServerId = _serverId;
        link.ChangeKey(key);
        return RESULT.Success;
    }

    static RESULT Accept<TRequest, TResponse>(Link link, TRequest request, TResponse response) => RESULT.Success;
}
