/*
 * Presents the active daily task with its progress, and offers either an exit or a collect button.
 * ShowDialog picks the task through Init and gives up if there is none; the text starts once the
 * dialog has finished showing. Presses on either button first go through FinishTalking, so a press
 * during the speech only hurries the words.
 */
namespace Kroxy.Goals;

/// <summary>The professor tells of the day's task and how far it has come, and pays when it is done.</summary>
public sealed class DialogMiniAchievements : TDialogNPCTalk
{
    public static QelEvent<MiniAchievementSO> EventCollected;
    public static QelEvent EventButtonBack;

    public CurrencyVariable _GemsNo = null!;
    public MiniAchievementsSO _MiniAchievementsDatabase = null!;
    public Text _Description = null!, _Reward = null!, _Progress = null!;
    public Image _ProgressBar = null!, _IconImage = null!;

    /// <summary>One of the two appears after the words.</summary>
    public Button _ExitButton = null!, _CollectButton = null!;

    MiniAchievementSO? m_pSelectedTask;

    public override void ShowDialog()
    {
        Init();
        if (m_pSelectedTask is null) HideDialogNow();
        else base.ShowDialog();
    }

    public void Init()
    {
        if ((m_pSelectedTask = _MiniAchievementsDatabase.ActiveMiniAchievement) is not { } task) return;
        _ExitButton.Object.SetActive(false);
        _CollectButton.Object.SetActive(false);
        // Both buttons are hidden first, so one left over from an earlier showing cannot stand
        // beside the one chosen here.
        _ObjectsToShow = [(task.IsCompleted ? _CollectButton : _ExitButton).Object];
        InitTextAnimation(_Description, Addressed(task._Description));

        _Reward.Set(task._Reward);
        // Progress may pass the target: 7 of 5 is shown as 5/5.
        _Progress.Value = $"{Math.Min(task.TaskValue, task._TaskQuantity)}/{task._TaskQuantity}";
        _ProgressBar.Fill = Maths.InverseLerp(0, task._TaskQuantity, task.TaskValue);
        _IconImage.Sprite = task._Icon;
    }

    public void onBackButton()
    {
        if (FinishTalking()) return;
        Close();
        EventButtonBack.FastInvoke();
    }

    public void onCollectButton()
    {
        if (FinishTalking() || m_pSelectedTask is not { IsCompleted: true } task) return;
        // Cleared before the payment, so a second press while the dialog is hiding finds no task
        // and pays nothing.
        m_pSelectedTask = null;
        _GemsNo.Give(task._Reward, Screen.PointOf(_CollectButton.Object));
        EventCollected.FastInvoke(task);
        Close();
    }

    public void Close() => HideDialog();

    public override void EvKeyBackPressed()
    {
        // The back key acts through whichever button is visible; before one has appeared, it
        // hurries the text.
        if (_ExitButton.Object.IsActive) _ExitButton.Press();
        else if (_CollectButton.Object.IsActive) _CollectButton.Press();
        else OnSpeedUpText();
    }

    protected override void EvEndShowing(ObjectInOutGroup? group)
    {
        base.EvEndShowing(group);
        StartTextAnimation();
    }

    /// <summary>True if he was still talking: that is all a press does then.</summary>
    bool FinishTalking()
    {
        // Read before OnSpeedUpText, which may end the animation and so change the answer.
        bool talking = IsTextAnimating;
        OnSpeedUpText();
        return talking;
    }
}
