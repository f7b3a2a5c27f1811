import { useThemeStore } from '@app/stores/useThemeStore';
import { CircleAlert, CircleCheck, Info, LoaderCircle, TriangleAlert } from 'lucide-react';
import { Toaster as Kit, type ToasterProps } from 'sonner';

const icons: ToasterProps['icons'] = {
  success: <CircleCheck className="size-4 text-success" />,
  info: <Info className="size-4 text-info" />,
  warning: <TriangleAlert className="size-4 text-warning" />,
  error: <CircleAlert className="size-4 text-destructive" />,
  loading: <LoaderCircle className="size-4 animate-spin text-muted-foreground" />,
};

const button = '!h-7 !rounded-md !px-2.5 !text-xs !font-medium';

/** The `toasterId` of messages that ask for something, and stay until they are answered. */
export const NOTICES = 'notices';

/** Shows those below menus. While they are hidden, others need not stand above them. */
export function NoticeToaster() {
  return (
    <Toaster
      id={NOTICES}
      position="bottom-center"
      style={{ zIndex: 45 }}
      toastClassName="[anchor-name:--notice] busy:invisible busy:[anchor-name:none]"
    />
  );
}

interface WindowToasterProps
  extends Pick<ToasterProps, 'id' | 'position' | 'offset' | 'mobileOffset' | 'style'> {
  toastClassName?: string;
}

/** Shows all transient messages of a window, where the window wants them. */
export function Toaster({ toastClassName, ...props }: WindowToasterProps) {
  const theme = useThemeStore((state) => state.theme);
  return (
    // The kit gives the focus back late, and takes it from what was clicked since: keep it there.
    // biome-ignore lint/a11y/noStaticElementInteractions: holds the messages, and is no control
    <div className="contents" onMouseDown={(event) => event.preventDefault()}>
      <Kit
        theme={theme}
        icons={icons}
        gap={8}
        // An open dialog switches the pointer off for the rest of the page.
        className="pointer-events-auto"
        toastOptions={{
          className: toastClassName,
          classNames: {
            // One that lies below another shows only its edge, as the kit has it for its own messages.
            toast:
              'data-[expanded=false]:data-[front=false]:*:opacity-0 !rounded-md !border !border-border !bg-popover !text-popover-foreground !shadow-md !gap-2.5 !px-3 !py-2.5 !text-sm !font-sans',
            icon: '!m-0',
            title: '!font-medium text-balance',
            description: '!text-muted-foreground',
            actionButton: `${button} !bg-primary !text-primary-foreground`,
            cancelButton: `${button} !bg-muted !text-secondary-foreground`,
          },
        }}
        {...props}
      />
    </div>
  );
}
