/*
 * Values are indexes into AppUtil.AndroidPermissions, so both must keep the same order.
 */
namespace Mirevo.Client.Framework;

public enum PermissionType
{
    RECORD_AUDIO = 0,
    MOUNT_UNMOUNT_FILESYSTEMS = 1,
    /// <summary>
    /// Equals the length of that array and is no permission: used as an index it would be out of
    /// range.
    /// </summary>
    COUNT = 2,
}
