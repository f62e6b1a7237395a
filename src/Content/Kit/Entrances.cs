namespace Kroxy.Content;

using ETrigger = IObjectInOutGroupAction.ETriggerAction;

/// <summary>Builds how things come and go: <c>panel.AddInOut().Fades().Pops(panel).StartsOut()</c>.</summary>
public static class Entrances
{
    /// <summary>From three quarters of its size to a little too large, and back.</summary>
    static readonly Curve Pop = new(new(0, 0.75f, 0.9f, 0.9f), new(0.62f, 1.04f), new(1, 1));

    static readonly Curve EarlyFade = new(new(0, 0, 3, 3), new(0.45f, 1));

    extension(SceneObject piece)
    {
        /// <summary>A show-hide group whose object is switched off while it is out.</summary>
        public ObjectInOutGroup AddInOut(float seconds = 0.25f) =>
            piece.Add(new ObjectInOutGroup { _TimeInOut = seconds }).Does<ObjectInOutGroupAction_Hide>(ETrigger.TRANSITION_OUT);
    }

    extension(ObjectInOutGroup group)
    {
        public ObjectInOutGroup StartsOut() => group.Does<ObjectInOutGroupAction_SetOut>(ETrigger.AWAKE);

        /// <summary>Fades the group's object, by default in the first half of the way in.</summary>
        public ObjectInOutGroup Fades(Curve? curve = null) => group.Drives(group.Object.Add(new ObjectInOutCanvasGroup
        {
            _Renderers = [group.Object.GetOrAdd<Group>()], _Anim = curve ?? EarlyFade,
        }));

        public ObjectInOutGroup Pops(SceneObject piece) => group.Drives(piece.Add(new ObjectInOutScale { _ScaleCurve = Pop }));

        /// <summary>From nothing to a little too large, and back.</summary>
        public ObjectInOutGroup Grows(SceneObject piece) =>
            group.Drives(piece.Add(new ObjectInOutScale { _ScaleCurve = Curve.Overshoot }));

        /// <summary>Slides a piece to where it stands now, from so far away.</summary>
        public ObjectInOutGroup Slides(SceneObject piece, float x, float y) => group.Drives(piece.Add(new ObjectInOutTranslate
        {
            _PositionFrom = piece.Transform.AnchoredPosition + new Vector2(x, y), _PositionTo = piece.Transform.AnchoredPosition,
            _Anim = Curve.EaseOut,
        }));

        public ObjectInOutGroup Drives(ObjectInOut effect)
        {
            group._InOutComponents.Add(effect);
            return group;
        }

        public ObjectInOutGroup Does<T>(ETrigger moment) where T : IObjectInOutGroupAction, new()
        {
            group._Actions.Add(group.Object.Add(new T { _TriggerAction = moment }));
            return group;
        }
    }
}
