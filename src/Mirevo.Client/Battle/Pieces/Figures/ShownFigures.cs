namespace Mirevo.Client.Battle;

public static class ShownFigures
{
    extension(Util)
    {
        /// <summary>Shows a model in a window, in front of its background and facing the player.</summary>
        /// <param name="playIdleShow">Plays a special animation instead of just standing.</param>
        /// <returns>Null if the model doesn't exist.</returns>
        public static Node? CreateRoleObj(ref Node? characterObj, string? resPath, uint skinId, Node parentNode, bool playIdleShow)
        {
            characterObj = SkinUtility.AllocTemplate(resPath, skinId, parentNode);
            if (characterObj == null)
                return null;
            if (SceneObjectPoolMgr.GetPool(characterObj)?.OriginTransform is { } origin)
                characterObj.LocalScale = origin.LocalScale;
            if (parentNode.FindParent<Canvas>() is { } canvas)
            {
                characterObj.SetRenderDepth(canvas.SortLayer, canvas.SortOrder + 1);
                characterObj.SetLayer("UI");
            }
            characterObj.LocalPosition = characterObj.LocalPosition with { Z = -1 };
            characterObj.LocalAngles = new Vector3(0, 180, 0);
            if (playIdleShow)
                characterObj.Get<Animator>()?.Play("attack");
            return characterObj;
        }

        public static Node? CreateChessPlayerObj(ref Node? characterObj, string? resPath, uint skinId,
            Node parentNode, bool playIdleShow) =>
            CreateRoleObj(ref characterObj, resPath, skinId, parentNode, playIdleShow);

        public static Node? CreateChessPieces(ref Node? characterObj, string? resPath, uint skinId, Node parentNode, bool playIdleShow) =>
            CreateRoleObj(ref characterObj, resPath, skinId, parentNode, playIdleShow);

        /// <param name="roleId">Old id of the chess card.</param>
        public static Node? CreateChessPieces(ref Node? characterObj, uint roleId, uint skinId, Node parentNode, bool playIdleShow)
        {
            if (ChessCardRes.CreateFromOldId(roleId)?.ModelPath is { Length: > 0 } path)
                return CreateRoleObj(ref characterObj, path, skinId, parentNode, playIdleShow);
            Log.Info(" load characterRes is error " + roleId);
            return characterObj = null;
        }

        public static void RecycleObj(Node? obj)
        {
            if (obj != null)
                SceneObjectPoolMgr.Recycle(obj);
        }
    }
}
