/*
 * Presents the watch privilege as a property of GameSettings, while the value itself is kept in
 * SpectatorMgr.
 */
namespace Mirevo.Client.Social;

static class WatchPermission
{
    extension(GameSettings settings)
    {
        /// <summary>Who may watch the player's matches.</summary>
        public OBSERVEPRIVILEGE PvpWatch
        {
            get => SpectatorMgr.Instance.SpectatorSetting;
            set
            {
                // Stored before the callback runs, so a listener reading the property gets the new
                // value.
                SpectatorMgr.Instance.SpectatorSetting = value;
                settings.PvpWatchCallback.Invoke(value);
            }
        }
    }
}
