using System.Text.Json.Nodes;

namespace Mirevo.Desktop;

/// <summary>Opens web pages in the player's browser.</summary>
sealed class Links
{
    readonly Edition _edition;
    readonly SystemOpener _opener;

    public Links(DesktopHost host, Edition edition, SystemOpener opener)
    {
        (_edition, _opener) = (edition, opener);
        host.On(HostCalls.callZQOpenURL, (string url, string type) =>
        {
            Open(url);
            return true; // even if refused, or the client would try to open it itself
        });
        host.On(HostCalls.openSlugWeb, (string url) => { Open(url); });
        host.On(HostCalls.callZQOpenChirraDeeplink, (string link) => { Open(link); });
        host.On(HostCalls.callZQOpenFullScreenWebViewWithJson, (string json) => { Open($"{JsonNode.Parse(json)?["url"]}"); });
        Device.Browser = Open;
    }

    /// <returns>False if the address isn't allowed.</returns>
    public bool Open(string address)
    {
        if (LinkGate.Check(address) is not { } uri)
        {
            Log.Warning("An address was not opened: only complete web and mail addresses are allowed.");
            return false;
        }
        if (uri.Scheme == "mailto" || _edition.KnownSites.Any(site => LinkGate.IsOn(uri, site)))
            _opener.Open(uri.AbsoluteUri);
        else
            UIPopupDialog.OpenYesNo(null, Localization.GetText("Host_OpenSite", [uri.Host]), button =>
            {
                if (button == ButtonType.Yes)
                    _opener.Open(uri.AbsoluteUri);
            });
        return true;
    }
}
