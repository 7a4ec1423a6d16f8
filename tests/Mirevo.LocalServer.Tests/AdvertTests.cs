using Msg;

namespace Mirevo.LocalServer.Tests;

public class AdvertTests
{
    const int Picture = 2;

    [Fact]
    public void ShowingsAreCountedUntilThePictureIsKnown()
    {
        using var server = new ServerFixture(withConfig: true);
        using (var client = server.Connect("anna", out var login))
        {
            var picture = login.Ads.Data.Single(ad => ad.Id == Picture);
            Assert.Equal(0u, picture.ShowCount);
            for (var time = 1u; time <= picture.ShowLimit; time++)
                Assert.Equal(time, Show(client, Picture).IncAdsShowCount.Count);
            Assert.Equal(RESULT.Fail, Show(client, 99).ErrCode);
        }
        using var later = server.Connect("anna", out var next);
        Assert.Equal([Picture], next.Ads.Data.Where(ad => ad.ShowCount >= ad.ShowLimit).Select(ad => (int)ad.Id));
    }

    static CSRspBody Show(BareClient client, int picture) =>
        client.Ask(CSMsgID.ReqIncreaseAdShowCount, new() { IncAdsShowCount = new() { Id = picture } });
}
